#pragma once

#include "engine/nodes/Component.h"

class CalendarItemController;
class CalendarModel;
class CalendarView;
class SoundManager;
struct CalendarData;

// Fills the sheet of its node with the days of the chosen month.
class CalendarDaysController : public Component
{
public:
    static constexpr int MaxCalendarItemsCount = 31;

    static CalendarDaysController& AddTo(CalendarView& sheet);
    void Construct();

    CalendarItemController& GetItemByDay(int day) const;

private:
    void OnMonthSelected(const CalendarData* data, bool instant);
    void OnDaySelected(const CalendarData* data);
    void OnSelectItem(int day);

    std::vector<Ref<CalendarItemController>> _items;
    std::optional<int> _selectedDay;
    Service<CalendarModel> _model;
    Service<SoundManager> _sounds;
};
