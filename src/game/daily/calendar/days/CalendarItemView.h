#pragma once

#include "engine/nodes/Component.h"
#include "game/daily/calendar/days/CalendarItemAnimator.h"

class Image;
class Label;

// A day of the calendar: its number over three stars. It is golden with all of them, and blue while it is chosen.
class CalendarItemView : public Component
{
public:
    static CalendarItemView& Build(Node& parent);

    void Setup(bool isAvailable, int number, int stars);
    void UpdateState(bool isAvailable, int stars);
    void Select(bool isSelected);
    // Shows this many stars, but not yet the look of a completed day.
    void SetProgress(int stars);

private:
    friend class CalendarItemAnimator;

    void UpdatePanel();

    Ref<Image> _panel;
    Ref<Label> _number;
    std::vector<Ref<Image>> _starSlots;
    std::vector<Ref<Node>> _stars;
    // A tick that marks a completed day while it is selected, because it is not golden then.
    Ref<Node> _done;
    bool _isAvailable = false;
    bool _isSelected = false;
    bool _isComplete = false;
};
