#pragma once

#include "base/enums/Enum.h"
#include "game/rewards/calendar/CalendarTile.h"
#include "game/rewards/inventory/GoodsCounters.h"

class CalendarRewardPlayerSettings;

ENUM(CalendarDayState, Closed = 0, Opened = 1, Completed = 2)

// A day of the newer calendar. While it is closed, its goods are hidden.
class CalendarDayElementView : public Component
{
public:
    static CalendarDayElementView& Build(Node& week, int day);

    CalendarTile& Tile() const { return *Find<CalendarTile>(); }

    void SetupView(const GoodsMap& rewards, CalendarDayState state);
    void SetupColors(CalendarDayState state);
};

// The week of the newer calendar.
class CalendarNewDialogView : public Component
{
public:
    static CalendarNewDialogView& Build(Node& parent, const Place& place);

    void Setup(const CalendarRewardPlayerSettings& calendar);
    // The goods of the current day fly to the counters and the day gets its tick; then the next day shows what it
    // brings.
    Sequence AnimateSwitchDay(const GoodsCounters& counters);

private:
    std::vector<Ref<CalendarDayElementView>> _days;
    Ref<CalendarDayElementView> _current;
    Ref<CalendarDayElementView> _next;
    GoodsMap _reward;
};
