#pragma once

#include "kit/player/BasePlayerSettings.h"
#include "kit/player/Saved.h"

// Saved data about hints that are paid for with videos.
class RVHintPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<DateTime> LastRVHintUsedTime{this, "_RVHintLastUsedTime"};
    // How many of these hints were used in one main or daily level.
    Saved<int> RewardedHintsUsed(int levelId) { return {this, "_RewardedHintsUsed" + std::to_string(levelId)}; }
};
