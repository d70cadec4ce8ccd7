#pragma once

#include "game/rewards/chests/RewardChestMechanicRemoteConfig.h"
#include "kit/player/Saved.h"

// Where the player stands in the row of chests and on the way to the next one.
class RewardPlayerSettings : public BasePlayerSettings
{
public:
    RewardPlayerSettings(Preferences& preferences, const RewardChestMechanicRemoteConfig& config)
        : BasePlayerSettings(preferences),
          _config(config)
    {
    }

    // The next chest of the row. Behind the last one comes the first.
    int RewardSequenceIndex() const
    {
        const int index = _sequenceIndex;
        return index >= 0 && index < _config.GetConfigData().SequenceLength ? index : 0;
    }
    void SetRewardSequenceIndex(int index) { _sequenceIndex = index; }

    // Chests of each kind that were shown since one of them offered its bonus a second time.
    Saved<int> RewardChestInAppShowNumber{this, "_RewardChestInAppShowNumber"};
    Saved<int> RewardChestRewardedShowNumber{this, "_RewardChestAddShowNumber"};
    // The last bonus was bought at its full price, or at the lower one.
    Saved<bool> IsInAppPurchased{this, "_IsInAppPurchased"};
    Saved<bool> WasLastInAppChestPurchasingDiscounted{this, "_WasLastInAppChestPurchasingDiscounted"};

    // The chest for completed levels: it is due at a level, after so many.
    Saved<bool> IsNeedUpdateRewardLevel{this, PerLocale{"_IsNeedUpdateRewardLevel_"}, true};
    Saved<int> RewardCompleteLevelId{this, PerLocale{"_RewardCompleteLevelId_"}, -1};
    Saved<int> LevelPackAmount{this, PerLocale{"_LevelPackAmount_"}, -1};
    // Players of earlier versions have it; its key stays taken.
    Saved<bool> IsExtraReward{this, PerLocale{"_IsExtraReward_"}};

private:
    const RewardChestMechanicRemoteConfig& _config;
    Saved<int> _sequenceIndex{this, "_RewardSequenceIndex"};
};
