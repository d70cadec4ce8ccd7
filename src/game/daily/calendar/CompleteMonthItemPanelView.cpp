#include "game/daily/calendar/CompleteMonthItemPanelView.h"

#include "base/dates/DateTime.h"
#include "engine/drawing/text/Label.h"
#include "game/daily/collections/CollectionsController.h"
#include "game/progress/DailySessionCounterService.h"
#include "kit/texts/LocalizedText.h"
#include "kit/time/MyDtTime.h"

void CompleteMonthItemPanelView::Construct(DailySessionCounterService& sessions)
{
    sessions.OnDateChanged.Add(this, &CompleteMonthItemPanelView::UpdateDays);
    _collections->OnMonthItemsUpdated.Add(this, &CompleteMonthItemPanelView::UpdateDays);
}

void CompleteMonthItemPanelView::UpdateDays()
{
    const DateTime now = _time->Now();
    SetText(
        *Find<Label>(),
        {"Collections.MonthCollections.NextElementsDays", DaysInMonth(now.Year(), now.Month()) - now.Day() + 1});
}
