#pragma once

#include "base/events/Event.h"
#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "game/daily/CalendarMonthInfo.h"
#include "game/daily/chests/RewardTargetAnimator.h"
#include "kit/goods/GoodsMap.h"

class RewardTargetView;
struct MonthGoodsTargets;

// One chest of the month: closed it offers a look inside, open it offers its find.
class RewardTargetController : public Component
{
public:
    static RewardTargetController& Build(Node& parent, const Place& place, int index, const MonthGoodsTargets& targets);

    Event<RewardTargetController*> OnChestClick;
    Event<RewardTargetController*> OnCollectionItemClick;

    const std::string& ChestId() const { return _chestId; }
    // Empty without a find.
    std::string CollectionItemId() const { return _info.CollectionItemId.value_or(""); }
    RewardTargetView& View() const;

    // The goods are those of a chest that has opened just now.
    void Setup(const DailyLevelRewardInfo& info, std::optional<GoodsMap> rewards);
    // Shows how it opens, if it has opened just now.
    Task<> Unlock();
    void Lock();
    // As it is saved.
    void ShowState();

private:
    void OnClick() { _info.IsUnlocked ? OnCollectionItemClick(this) : OnChestClick(this); }

    std::string _chestId;
    DailyLevelRewardInfo _info;
    std::optional<GoodsMap> _rewards;
};
