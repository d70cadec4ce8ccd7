#include "game/daily/calendar/CalendarLevelCompleteHandler.h"

#include "game/daily/calendar/CalendarModel.h"
#include "game/daily/collections/CollectionsController.h"
#include "game/daily/collections/RuvuvovodAllCollectedDialogController.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "kit/dialogs/DialogsManager.h"

bool CalendarLevelCompleteHandler::TryCompleteLevel()
{
    const auto completed = _settings->GetLastCompletedDailyLevel();
    if (!completed)
        return false;
    _settings->LastCompletedDailyLevel.Delete();

    const bool hadAllFinds = _collections->IsAllCollectionsCollected();
    // Selecting the month also opens the chests that its stars have reached.
    _model->SelectMonth(completed->DateTime, false);
    _model->SelectDay(completed->DateTime.Day());
    const CalendarData& data = _model->Data();
    // Skip the animation if the clock was set back, or a restore from the cloud has replaced the month.
    if (data.GetSelectedDate() != completed->DateTime.Date() ||
        data.MonthInfo.GetStars(data.SelectedDay) != completed->StarsAfter)
        return false;

    const bool isCollectionCompleteNow = !hadAllFinds && _collections->IsAllCollectionsCollected();
    _actions->ResetState();
    _animator->StartLevelCompleteAnimation(
        _days->GetItemByDay(data.SelectedDay), completed->StarsBefore, completed->StarsAfter,
        data.MonthInfo.GetStarsCount(),
        {this, [isCollectionCompleteNow](CalendarLevelCompleteHandler& self)
         { self.OnLevelComplete(isCollectionCompleteNow); }});
    return true;
}

void CalendarLevelCompleteHandler::OnLevelComplete(bool isCollectionCompleteNow)
{
    constexpr double hintTimerDuration = 6;
    _hint->StartTimer(hintTimerDuration);
    _actions->UpdateState(_model->Data(), true);
    if (isCollectionCompleteNow)
        _dialogs->ShowDialog<RuvuvovodAllCollectedDialogController>().SetupDialog(
            RuvuvovodOpenPlace::MonthlyCollectionsScreen);
}
