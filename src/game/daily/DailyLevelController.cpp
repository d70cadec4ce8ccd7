#include "game/daily/DailyLevelController.h"

#include "game/account/SyncController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/notifications/NotificationsManager.h"
#include "game/play/GameLevelController.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/application/GlobalEventManager.h"

DailyLevelController::DailyLevelController(
    GameRouterController& router, GameLevelController& levels, INotificationsManager& notifications,
    const RealTimeTimerFactory& timers, DailyLevelPlayerSettings& settings, PlayerProgressSettings& progress,
    AppAnalytics& analytics, GlobalEventManager& events, DailySessionCounterService& sessions, const MyDtTime& time,
    const Clocks& clocks, SyncController& sync)
    : _router(router),
      _levels(levels),
      _notifications(notifications),
      _settings(settings),
      _progress(progress),
      _analytics(analytics),
      _time(time),
      _clocks(clocks),
      _sync(sync),
      _timer(timers.NewTimer("daily_level"))
{
    _timer->OnTimerStart.Add(this, [](DailyLevelController& self) { self.OnTimerStart(); });
    _settings.ValidateSavedData(_time.Now());
    UpdateState();
    events.OnPlayerSettingsRestored.Add(this, &DailyLevelController::RefreshCountdown);
    events.OnLocaleChanged.Add(this, &DailyLevelController::OnLocaleChanged);
    // The level of the new date may be completed already, if the player has flown west or the clock was ahead.
    sessions.OnDateChanged.Add(this, &DailyLevelController::RefreshCountdown);
}

void DailyLevelController::InitializeLevel(
    DateTime selectedDate, DailyLevelOpenState openState, RuvuvovodOpenPlace place, Callback<> onViewSwitched)
{
    const auto start = [=](DailyLevelController& self) { self.StartLevel(selectedDate, openState, place); };
    _levels.OnGameOpening(GameType::Ruvuvovod);
    _router.SwitchView(RouterElementType::GameLevel, {this, start}, std::move(onViewSwitched));
}

void DailyLevelController::StartLevel(DateTime selectedDate, DailyLevelOpenState openState, RuvuvovodOpenPlace place)
{
    _analytics.TrackRuvuvovodGameScreen(place);
    _levels.StartDailyLevelGame(selectedDate, openState);
}

void DailyLevelController::SetLevelAvailable(DateTime date)
{
    CalendarMonthInfo month = _settings.GetMonthInfo(date.Year(), date.Month());
    month.DailyLevelsStatus[date.Day()].IsAvailable = true;
    SetMonthInfo(date, month);
    _sync.SetFirestoreNeedToSave();
}

void DailyLevelController::ResetDailyLevelInfo(DateTime selectedDate, int newStars)
{
    _settings.StartedLevelData.Delete();
    // The next attempt gets a different level.
    if (newStars < DailyLevelConstants::MaxLevelStarsCount)
        _settings.RemoveDailyLevelsMeta(selectedDate);
}

void DailyLevelController::UpdateDailyLevelInfo(int day, int oldStars, int newStars, CalendarMonthInfo& monthInfo)
{
    _progress.RuvuvovodStarsCollected += newStars - oldStars;
    monthInfo.DailyLevelsStatus.Set(day, {newStars, false});
}

void DailyLevelController::SetCompletedLevel(DateTime selectedDate, int oldStars, int newStars)
{
    _settings.LastCompletedDailyLevel = CompletedDailyLevelData{selectedDate, oldStars, newStars};
    _settings.SetLastCompletedDailyLevelDate(_time.Now());
}

void DailyLevelController::SetMonthInfo(DateTime selectedDate, const CalendarMonthInfo& monthInfo)
{
    _settings.SetMonthInfo(selectedDate.Year(), selectedDate.Month(), monthInfo);
}

void DailyLevelController::CompleteLevel(int fishCount, int starsCount)
{
    using enum NotificationIntervalType;
    _analytics.TrackRuvuvovodLevelComplete(
        fishCount, _settings.LastCompletedDailyLevel.Get().StarsBefore, starsCount, _settings.SelectedDate,
        _settings.OpenState);
    UpdateState();
    _notifications.UpdateSchedule({Day_0_0, Day_0_1, Day_0_2, Day_0_3});
}

void DailyLevelController::Tick()
{
    _secondsSinceUpdate += _clocks.FrameTime();
    if (_secondsSinceUpdate <= 1)
        return;
    _secondsSinceUpdate = 0;
    if (IsUpdateTimer())
        RefreshCountdown();
}

int DailyLevelController::TotalSeconds() const
{
    // If the clock was wrong, the difference may be decades and not fit into an int.
    return IsUpdateTimer() ? int(std::clamp((_countdownDay.AddDays(1) - _time.Now()).TotalSeconds(), 0.0, 1e9)) : -1;
}

void DailyLevelController::UpdateState()
{
    const DateTime today = _time.Now().Date();
    if (_settings.IsDailyLevelAvailable(today))
        return;
    _countdownDay = today;
    _timer->StartTimer(_time.UtcNow(), _time.UntilMidnight());
}

void DailyLevelController::RefreshCountdown()
{
    if (IsUpdateTimer() && _settings.IsDailyLevelAvailable(_time.Now()))
    {
        _timer->StopTimer();
        OnTimerEnd();
    }
    UpdateState();
}

// Each language has its own level of the day, but there is one countdown.
void DailyLevelController::OnLocaleChanged()
{
    _settings.ResetCachedData();
    _settings.ValidateSavedData(_time.Now());
    RefreshCountdown();
}
