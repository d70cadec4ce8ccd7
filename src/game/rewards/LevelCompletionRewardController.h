#pragma once

#include "base/objects/Object.h"
#include "game/rewards/chests/RewardChestConfig.h"

// A chest for every few completed levels.
class LevelCompletionRewardController : public Object
{
public:
    bool IsUnlock() const { return false; }
    bool IsComplete() const { return false; }
    void UpdateRewardComplete() {}
    RewardChestConfig RewardConfig(GetBonusType) const { return {}; }
};
