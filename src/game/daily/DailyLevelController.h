#pragma once

#include "base/container/Container.h"
#include "base/dates/DateTime.h"
#include "base/objects/Object.h"
#include "game/analytics/RuvuvovodOpenPlace.h"
#include "game/daily/DailyLevelOpenState.h"
#include "kit/time/timers/ITimerController.h"
#include "kit/time/timers/RealTimeTimerController.h"

class AppAnalytics;
class Clocks;
class DailyLevelPlayerSettings;
class DailySessionCounterService;
class GameLevelController;
class GameRouterController;
class GlobalEventManager;
class INotificationsManager;
class MyDtTime;
class PlayerProgressSettings;
class RealTimeTimerFactory;
class SyncController;
struct CalendarMonthInfo;

// Starts daily levels, records their results, and counts down to the next one.
class DailyLevelController : public Object, public ITimerController, public ITickable
{
public:
    DailyLevelController(
        GameRouterController& router, GameLevelController& levels, INotificationsManager& notifications,
        const RealTimeTimerFactory& timers, DailyLevelPlayerSettings& settings, PlayerProgressSettings& progress,
        AppAnalytics& analytics, GlobalEventManager& events, DailySessionCounterService& sessions, const MyDtTime& time,
        const Clocks& clocks, SyncController& sync);

    // Leaves the main menu and starts the level of that day.
    void InitializeLevel(
        DateTime selectedDate, DailyLevelOpenState openState, RuvuvovodOpenPlace place, Callback<> onViewSwitched = {});
    void StartLevel(DateTime selectedDate, DailyLevelOpenState openState, RuvuvovodOpenPlace place);
    // Marks a day as paid for: it can be played until it is completed.
    void SetLevelAvailable(DateTime date);

    // The steps that record a result, in the order in which they are called. The last one stores the month.
    void ResetDailyLevelInfo(DateTime selectedDate, int newStars);
    void UpdateDailyLevelInfo(int day, int oldStars, int newStars, CalendarMonthInfo& monthInfo);
    void SetCompletedLevel(DateTime selectedDate, int oldStars, int newStars);
    void SetMonthInfo(DateTime selectedDate, const CalendarMonthInfo& monthInfo);
    // Called after the result is recorded. Takes care of reports, countdown and reminders.
    void CompleteLevel(int fishCount, int starsCount);

    int TotalSeconds() const override;
    bool IsUpdateTimer() const override { return _timer->IsUpdateTimer(); }
    void Tick() override;

private:
    // Starts the countdown to midnight if today's level is completed.
    void UpdateState();
    // Ends the countdown early if today's level can be played after all: after a restore, a change of language, a
    // flight or a corrected clock.
    void RefreshCountdown();
    void OnLocaleChanged();

    GameRouterController& _router;
    GameLevelController& _levels;
    INotificationsManager& _notifications;
    DailyLevelPlayerSettings& _settings;
    PlayerProgressSettings& _progress;
    AppAnalytics& _analytics;
    const MyDtTime& _time;
    const Clocks& _clocks;
    SyncController& _sync;
    const std::unique_ptr<RealTimeTimerController> _timer;
    // The day on which the countdown was started. It ends at the following midnight.
    DateTime _countdownDay;
    double _secondsSinceUpdate = 0;
};
