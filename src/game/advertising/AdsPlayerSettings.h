#pragma once

#include "game/advertising/AdCreativeType.h"
#include "kit/player/Saved.h"

class AdsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The kind of advertisement that covers the game right now. If it is still set at the next start, the last run
    // ended during an advertisement.
    Saved<AdCreativeType> LastShowCreativeType{this, "_AdCreativeType"};
    // True once the player has tapped the video button of a level. Later taps no longer explain it.
    Saved<bool> IsRewardedHintUsed{this, "_IsRewardedHintUsed"};
};
