#pragma once

#include "base/dates/DateTime.h"
#include "engine/nodes/Component.h"

class Label;
class LocalizationUtils;

// The sheet of a month: its name, the days of the week and the grid in which the days stand.
class CalendarView : public Component
{
public:
    static CalendarView& Build(Node& parent, const Place& place);

    Node& Grid() const { return *_grid; }
    // Leaves this many places empty before the first day.
    void SetOffset(int offset);
    void UpdateDate(DateTime date);

private:
    Ref<Label> _period;
    std::vector<Ref<Label>> _weekdays;
    Ref<Node> _grid;
    std::vector<Ref<Node>> _offsetObjects;
    Service<const LocalizationUtils> _texts;
};
