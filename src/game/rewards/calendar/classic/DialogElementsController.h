#pragma once

#include "game/rewards/calendar/classic/DayElementStateView.h"
#include "game/rewards/inventory/GoodsCounters.h"

class CalendarRewardPlayerSettings;
class EffectsPool;

// The week of the classic calendar, and the line of text below it.
class DialogElementsController : public Component
{
public:
    // The place is only for the week; the line of text is below it.
    static DialogElementsController& Build(Node& parent, const Place& place, GoodsCounters counters);

    // Today's card was tapped.
    Event<> OnCollectableItemClick;

    void UpdateElements();
    // Shows that today's gift is collected. A multiplier above 1 first raises its amounts.
    Sequence CollectCurrentReward(int multiplier);

private:
    void OnItemClick(int day);
    DayElementState StateOf(int day) const;
    Sequence GetRewardAnimation(Vec2 from, const CalendarDayRewardConfig& reward);

    Service<const CalendarRewardPlayerSettings> _calendar;
    Service<EffectsPool> _effects;
    Service<SoundManager> _sounds;

    std::vector<Ref<DayElementStateView>> _cards;
    // Only one of them is visible: the first until today's gift is collected, then the second.
    Ref<Label> _videoText;
    Ref<Label> _actionText;
    GoodsCounters _counters;
};
