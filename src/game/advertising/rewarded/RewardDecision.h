#pragma once

#include "game/advertising/formats/FullscreenResult.h"

// Whether a video earns its reward. Watching it for minWatchedSeconds is enough, even if the service reports no reward
// or no result at all; 0 turns this rule off.
bool IsRewardEarned(const std::optional<FullscreenResult>& result, double watchedSeconds, float minWatchedSeconds);
