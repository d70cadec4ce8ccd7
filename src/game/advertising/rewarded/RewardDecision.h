#pragma once

#include "game/advertising/formats/FullscreenResult.h"

// Whether a video pays. It may have ended without a result. Whoever has watched long enough is paid whatever the
// service says; 0 as that time switches this rule off.
bool IsRewardEarned(const std::optional<FullscreenResult>& result, double watchedSeconds, float secondsThatPay);
