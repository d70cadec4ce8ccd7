#pragma once

#include "game/rewards/calendar/classic/DayElementStateView.h"
#include "game/rewards/inventory/GoodsCounters.h"

class CalendarRewardPlayerSettings;
class EffectsPool;

// The week of the classic calendar, and the line below it.
class DialogElementsController : public Component
{
public:
    // The place is that of the week.
    static DialogElementsController& Build(Node& parent, const Place& place, GoodsCounters counters);

    // Today's card was tapped.
    Event<> OnCollectableItemClick;

    void UpdateElements();
    // Shows that today was taken; a multiplier above 1 raises its amounts first.
    Sequence CollectCurrentReward(int multiplier);

private:
    void OnItemClick(int day);
    DayElementState StateOf(int day) const;
    Sequence GetRewardAnimation(Vec2 from, const CalendarDayRewardConfig& reward);

    Service<const CalendarRewardPlayerSettings> _calendar;
    Service<EffectsPool> _effects;
    Service<SoundManager> _sounds;

    std::vector<Ref<DayElementStateView>> _cards;
    // One of them is shown: before and after today is taken.
    Ref<Label> _videoText;
    Ref<Label> _actionText;
    GoodsCounters _counters;
};
