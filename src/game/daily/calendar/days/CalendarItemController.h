#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"

// A day of the calendar that can be tapped once it has come.
class CalendarItemController : public Component
{
public:
    static CalendarItemController& Build(Node& parent, int day);

    // With its day.
    Event<int> OnClick;

    // Active when the month has this day, visible when it has come.
    void Setup(bool isActive, bool isVisible, int stars, bool instant);
    void SetProgress(int stars);
    void ChangeSelect(bool isSelected);
    Sequence PlayChangeStars(int starsBefore, int starsAfter);

private:
    int _day = 0;
};
