#pragma once

#include "base/json/Archive.h"
#include "game/rewards/road/RoadRewardType.h"
#include "kit/goods/ContainerItemType.h"
#include "kit/player/BasePlayerSettings.h"
#include "kit/player/Saved.h"

#include <vector>

// One step of a road, with the reward that was chosen for it at random.
struct RoadRewardModel
{
    RoadRewardType Type = RoadRewardType::Free;
    ContainerItemType Item = ContainerItemType::Coins;
    int Count = 0;

    void Fields(Archive& a)
    {
        a("Type", Type);
        a("Item", Item);
        a("Count", Count);
    }
};

// The player's road of rewards, and how far the player has come on it.
class RewardRoadPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<bool> IsRewardRoadDialogShown{this, "_RewardRoadDialogShown"};
    // How many steps are collected.
    Saved<int> RewardRoadStep{this, "_RewardRoadStep"};
    // Empty until a road is generated.
    Saved<std::vector<RoadRewardModel>> RoadReward{this, "_RewardRoadRewards"};
};
