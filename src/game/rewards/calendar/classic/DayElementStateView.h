#pragma once

#include "base/events/Event.h"
#include "game/rewards/calendar/CalendarRewardRemoteConfig.h"
#include "game/rewards/calendar/CalendarTile.h"

class Chip;

// In this order: a later day; tomorrow, once today's gift is collected; today; a day whose gift is collected.
ENUM(DayElementState, Lock = 0, NextDay = 1, Collectable = 2, Collected = 3)

// A day of the classic calendar. The last one has room for several goods.
class DayElementStateView : public Component
{
public:
    static DayElementStateView& Build(Node& week, int day);

    // Raised with the number of the day.
    Event<int> OnClick;

    CalendarTile& Tile() const { return *Find<CalendarTile>(); }

    // If the day brings coins, only those are shown.
    void Setup(const CalendarDayRewardConfig& reward);
    void UpdateState(DayElementState state);

    // The goods fly first, then the day gets its tick.
    Sequence GetCollectAnimation(const Tween& rewardFlight);
    // The day changes from locked to tomorrow.
    Sequence GetUnlockAnimation();
    // The amounts grow to those of the given reward.
    Sequence GetIncreaseRewardAnimation(const CalendarDayRewardConfig& reward);
    void PlayLockAnimation();

private:
    GoodsMap ShownGoods(const CalendarDayRewardConfig& reward) const;
    void ShowActionTitle(DayElementState state);

    Service<SoundManager> _sounds;
    Ref<Node> _lockIcon;
    Ref<Node> _eventIcon;
    Ref<Chip> _actionTitle;
};
