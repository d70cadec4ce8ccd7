#pragma once

#include "base/events/Event.h"
#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "game/daily/CalendarMonthInfo.h"
#include "game/daily/chests/RewardTargetAnimator.h"
#include "kit/goods/GoodsMap.h"

class RewardTargetView;
struct MonthGoodsTargets;

// A chest of the month. A tap shows what is in it while it is closed, and later the find that it held.
class RewardTargetController : public Component
{
public:
    static RewardTargetController& Build(Node& parent, const Place& place, int index, const MonthGoodsTargets& targets);

    Event<RewardTargetController*> OnChestClick;
    Event<RewardTargetController*> OnCollectionItemClick;

    const std::string& ChestId() const { return _chestId; }
    // Empty for a chest without a find.
    std::string CollectionItemId() const { return _info.CollectionItemId.value_or(""); }
    RewardTargetView& View() const;

    // rewards holds the goods of a chest that has just opened, and is empty for all others.
    void Setup(const DailyLevelRewardInfo& info, std::optional<GoodsMap> rewards);
    // Plays the opening animation if the chest has just opened.
    Task<> Unlock();
    void Lock();
    // Shows the chest open or closed, as it is saved.
    void ShowState();

private:
    void OnClick() { _info.IsUnlocked ? OnCollectionItemClick(this) : OnChestClick(this); }

    std::string _chestId;
    DailyLevelRewardInfo _info;
    std::optional<GoodsMap> _rewards;
};
