#pragma once

#include "game/advertising/rewarded/RewardVideoButton.h"
#include "kit/widgets/controls/Buttons.h"

// Adds a button with the look of every video button. It does not play anything itself: its owner does, through an
// AdRewardedHandler. The options can replace the video glyph.
Button& AddVideoButton(Node& parent, const Place& place, Phrase phrase, ButtonOptions options = {});

// The same button, which looks for a video by itself and plays it.
RewardVideoButton& AddVideoButton(
    Node& parent, const Place& place, Phrase phrase, RewardedPlacements placement, DialogNotificationScreen screen,
    ButtonOptions options = {});
