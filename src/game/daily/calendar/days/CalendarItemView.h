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
    // So many stars, and not yet complete.
    void SetProgress(int stars);

private:
    friend class CalendarItemAnimator;

    void UpdatePanel();

    Ref<Image> _panel;
    Ref<Label> _number;
    std::vector<Ref<Image>> _starSlots;
    std::vector<Ref<Node>> _stars;
    // The tick of a complete day that is chosen, and so not golden.
    Ref<Node> _done;
    bool _isAvailable = false;
    bool _isSelected = false;
    bool _isComplete = false;
};
