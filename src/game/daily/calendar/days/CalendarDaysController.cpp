#include "game/daily/calendar/days/CalendarDaysController.h"

#include "base/dates/DateTime.h"
#include "base/dates/DateTimeExtension.h"
#include "engine/nodes/Scene.h"
#include "game/daily/calendar/CalendarModel.h"
#include "game/daily/calendar/CalendarView.h"
#include "game/daily/calendar/days/CalendarItemController.h"
#include "kit/sound/AudioName.h"
#include "kit/sound/SoundManager.h"

CalendarDaysController& CalendarDaysController::AddTo(CalendarView& sheet)
{
    auto& days = sheet.GetNode().Add<CalendarDaysController>();
    for (int day = 1; day <= MaxCalendarItemsCount; ++day)
        days._items.emplace_back(CalendarItemController::Build(sheet.Grid(), day))
            ->OnClick.Add(&days, &CalendarDaysController::OnSelectItem);
    return days;
}

void CalendarDaysController::Construct()
{
    _model->OnMonthSelected.Add(this, &CalendarDaysController::OnMonthSelected);
    _model->OnDaySelected.Add(this, &CalendarDaysController::OnDaySelected);
}

CalendarItemController& CalendarDaysController::GetItemByDay(int day) const
{
    return *_items.at(size_t(day - 1));
}

void CalendarDaysController::OnMonthSelected(const CalendarData* data, bool instant)
{
    _selectedDay.reset();
    const DateTime month = data->SelectedMonth;
    const int daysCount = DaysInMonth(month.Year(), month.Month());
    for (int day = 1; day <= MaxCalendarItemsCount; ++day)
        GetItemByDay(day).Setup(day <= daysCount, day <= month.Day(), data->MonthInfo.GetStars(day), instant);
    CalendarView& sheet = *Find<CalendarView>();
    sheet.SetOffset(DateTimeExtension::GetDayOfWeekId(DateTime(month.Year(), month.Month(), 1).DayOfWeek()));
    sheet.UpdateDate(month);
}

void CalendarDaysController::OnDaySelected(const CalendarData* data)
{
    if (const auto before = std::exchange(_selectedDay, data->SelectedDay))
        GetItemByDay(*before).ChangeSelect(false);
    GetItemByDay(data->SelectedDay).ChangeSelect(true);
}

void CalendarDaysController::OnSelectItem(int day)
{
    if (day == _selectedDay)
        return;
    _model->SelectDay(day);
    _sounds->PlaySound(AudioName::TeamsTextFieldSelect);
}
