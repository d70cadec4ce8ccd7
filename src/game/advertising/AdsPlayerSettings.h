#pragma once

#include "game/advertising/AdCreativeType.h"
#include "kit/player/Saved.h"

class AdsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // What covers the game right now. A start that finds it set knows that the last run ended behind an advertisement.
    Saved<AdCreativeType> LastShowCreativeType{this, "_AdCreativeType"};
    // The video button of a level has been explained.
    Saved<bool> IsRewardedHintUsed{this, "_IsRewardedHintUsed"};
};
