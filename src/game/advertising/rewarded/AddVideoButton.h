#pragma once

#include "game/advertising/rewarded/RewardVideoButton.h"
#include "kit/widgets/controls/Buttons.h"

// The look of every video button: violet with the video glyph, unless the options name another picture. Its
// ButtonStateView turns it grey. For owners that play the video through an AdRewardedHandler of their own.
Button& AddVideoButton(Node& parent, const Place& place, Phrase phrase, ButtonOptions options = {});

// The same button, which looks for a video by itself and plays it.
RewardVideoButton& AddVideoButton(
    Node& parent, const Place& place, Phrase phrase, RewardedPlacements placement, DialogNotificationScreen screen,
    ButtonOptions options = {});
