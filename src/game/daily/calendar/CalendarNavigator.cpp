#include "game/daily/calendar/CalendarNavigator.h"

#include "base/dates/DateTimeExtension.h"
#include "engine/controls/Button.h"
#include "game/daily/calendar/CalendarDateSelector.h"
#include "game/daily/calendar/CalendarModel.h"
#include "game/daily/calendar/CalendarNavigatorView.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/progress/DailySessionCounterService.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

CalendarNavigator& CalendarNavigator::AddTo(Node& sheet)
{
    auto& navigator = sheet.Add<CalendarNavigator>();
    const auto addArrow = [&](const char* name, const Place& place, const char* glyph, int deltaMonth) -> Node&
    {
        Node& arrow = sheet.AddNode(name, place);
        AddImage(arrow, Place::Center({52, 52}), glyph);
        arrow.Add<Button>().OnClick.Add(
            &navigator, [deltaMonth](CalendarNavigator& self) { self.UpdateMonth(deltaMonth); });
        return arrow;
    };
    navigator._previous = addArrow("PreviousMonth", Place::TopLeft({144, 132}), "glyphs/back", -1);
    navigator._next = addArrow("NextMonth", Place::TopRight({144, 132}), "glyphs/forward", 1);
    return navigator;
}

void CalendarNavigator::Construct(DailySessionCounterService& sessions)
{
    _model->OnMonthSelected.Add(this, &CalendarNavigator::UpdateState);
    sessions.OnDateChanged.Add(
        this,
        [](CalendarNavigator& self, int localDays)
        {
            if (localDays != 0)
                self.ShowInitialMonth();
        });
}

void CalendarNavigator::ChangeMonth(DateTime month, bool instant)
{
    _model->SelectMonth(month, instant);
    _model->SelectDay(_selector->SelectDay(_model->Data().SelectedMonth, _model->Data().MonthInfo));
    OnMonthChanged();
}

void CalendarNavigator::UpdateMonth(int deltaMonth)
{
    ChangeMonth(_model->Data().SelectedMonth.AddMonths(deltaMonth), false);
    _sounds->PlaySound(AudioName::TeamsTabSwitch);
}

void CalendarNavigator::OnNavBarActivate()
{
    _settings->SetLastDateTime(_time->Now());
    if (!_levelCompleteHandler->TryCompleteLevel())
        ShowInitialMonth();
}

void CalendarNavigator::ShowInitialMonth()
{
    ChangeMonth(_selector->SelectMonth(), true);
}

void CalendarNavigator::UpdateState(const CalendarData* data)
{
    const bool isCurrentMonth = DateTimeExtension::IsSameMonth(data->SelectedMonth, _time->Now());
    GetNode().FindInSubtree<CalendarNavigatorView>()->SetPanelViewState(isCurrentMonth);
    _next->SetActive(!isCurrentMonth);
    _previous->SetActive(data->SelectedMonth > DailyLevelConstants::MinDateTime());
}
