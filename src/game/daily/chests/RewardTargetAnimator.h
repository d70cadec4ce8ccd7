#pragma once

#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "kit/goods/GoodsMap.h"

class CollectionButtonView;
class HideableCoinsCountView;
class HideableInventoryButtonView;
class SoundManager;

// Where the contents of a month's chests fly to.
struct MonthGoodsTargets
{
    Ref<HideableCoinsCountView> Coins;
    Ref<HideableInventoryButtonView> Bag;
    Ref<CollectionButtonView> Collection;
};

// Animates a chest that opens, and its contents flying to their counters. The player owns them already.
class RewardTargetAnimator : public Component
{
public:
    explicit RewardTargetAnimator(MonthGoodsTargets targets) : _targets(std::move(targets)) {}

    // The id is empty for a chest without a find.
    Task<> PlayUnlockAnimation(GoodsMap rewards, std::string itemId);

private:
    Sequence PlayRewardAnimation(const GoodsMap& rewards, const std::string& itemId);

    MonthGoodsTargets _targets;
    Service<SoundManager> _sounds;
};
