#pragma once

#include "base/events/Event.h"
#include "game/rewards/calendar/CalendarRewardRemoteConfig.h"
#include "game/rewards/calendar/CalendarTile.h"

class Chip;

// A later day; tomorrow, when today is taken; today; a day that was taken.
ENUM(DayElementState, Lock = 0, NextDay = 1, Collectable = 2, Collected = 3)

// A day of the classic calendar. The last one has room for several goods.
class DayElementStateView : public Component
{
public:
    static DayElementStateView& Build(Node& week, int day);

    // With its number.
    Event<int> OnClick;

    CalendarTile& Tile() const { return *Find<CalendarTile>(); }

    // A day with coins shows only those.
    void Setup(const CalendarDayRewardConfig& reward);
    void UpdateState(DayElementState state);

    // Around the flight of its goods.
    Sequence GetCollectAnimation(const Tween& rewardFlight);
    // It becomes tomorrow.
    Sequence GetUnlockAnimation();
    // Its amounts become those of this reward.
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
