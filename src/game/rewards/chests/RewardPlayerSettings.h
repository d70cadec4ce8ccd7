#pragma once

#include "game/rewards/chests/RewardChestMechanicRemoteConfig.h"
#include "kit/player/Saved.h"

// The player's progress in the row of chests, and towards the next one.
class RewardPlayerSettings : public BasePlayerSettings
{
public:
    RewardPlayerSettings(Preferences& preferences, const RewardChestMechanicRemoteConfig& config)
        : BasePlayerSettings(preferences),
          _config(config)
    {
    }

    // The index of the next chest in the row, which starts over after the last one.
    int RewardSequenceIndex() const
    {
        const int index = _sequenceIndex;
        return index >= 0 && index < _config.GetConfigData().SequenceLength ? index : 0;
    }
    void SetRewardSequenceIndex(int index) { _sequenceIndex = index; }

    // Chests of each kind that were shown since one of them offered its bonus a second time.
    Saved<int> RewardChestInAppShowNumber{this, "_RewardChestInAppShowNumber"};
    Saved<int> RewardChestRewardedShowNumber{this, "_RewardChestAddShowNumber"};
    // Whether the last bonus was bought at its full price, or at the lower one.
    Saved<bool> IsInAppPurchased{this, "_IsInAppPurchased"};
    Saved<bool> WasLastInAppChestPurchasingDiscounted{this, "_WasLastInAppChestPurchasingDiscounted"};

    // The chest for completed levels: whether a new target has to be chosen, the level at which the chest is due, and
    // how many levels lead to it.
    Saved<bool> IsNeedUpdateRewardLevel{this, PerLocale{"_IsNeedUpdateRewardLevel_"}, true};
    Saved<int> RewardCompleteLevelId{this, PerLocale{"_RewardCompleteLevelId_"}, -1};
    Saved<int> LevelPackAmount{this, PerLocale{"_LevelPackAmount_"}, -1};
    // Earlier versions stored this value, so its key must not be reused.
    Saved<bool> IsExtraReward{this, PerLocale{"_IsExtraReward_"}};

private:
    const RewardChestMechanicRemoteConfig& _config;
    Saved<int> _sequenceIndex{this, "_RewardSequenceIndex"};
};
