#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

// A day of the calendar. It can be tapped unless it lies in the future.
class CalendarItemController : public Component
{
public:
    static CalendarItemController& Build(Node& parent, int day);

    // The argument is the day of the month.
    Event<int> OnClick;

    // isActive: the month has this day. isVisible: the day does not lie in the future.
    void Setup(bool isActive, bool isVisible, int stars, bool instant);
    void SetProgress(int stars);
    void ChangeSelect(bool isSelected);
    Sequence PlayChangeStars(int starsBefore, int starsAfter);

private:
    int _day = 0;
};
