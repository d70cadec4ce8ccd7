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

// Starts the level of a day, books its result, and counts down to the next one.
class DailyLevelController : public Object, public ITimerController, public ITickable
{
public:
    DailyLevelController(
        GameRouterController& router, GameLevelController& levels, INotificationsManager& notifications,
        const RealTimeTimerFactory& timers, DailyLevelPlayerSettings& settings, PlayerProgressSettings& progress,
        AppAnalytics& analytics, GlobalEventManager& events, DailySessionCounterService& sessions, const MyDtTime& time,
        const Clocks& clocks, SyncController& sync);

    // From the main menu to the level of that day.
    void InitializeLevel(
        DateTime selectedDate, DailyLevelOpenState openState, RuvuvovodOpenPlace place, Callback<> onViewSwitched = {});
    void StartLevel(DateTime selectedDate, DailyLevelOpenState openState, RuvuvovodOpenPlace place);
    // The day is paid for: it is free until it is completed.
    void SetLevelAvailable(DateTime date);

    // The steps that book a result, in their order. The month is stored by the last one.
    void ResetDailyLevelInfo(DateTime selectedDate, int newStars);
    void UpdateDailyLevelInfo(int day, int oldStars, int newStars, CalendarMonthInfo& monthInfo);
    void SetCompletedLevel(DateTime selectedDate, int oldStars, int newStars);
    void SetMonthInfo(DateTime selectedDate, const CalendarMonthInfo& monthInfo);
    // After them: reports, countdown and reminders.
    void CompleteLevel(int fishCount, int starsCount);

    int TotalSeconds() const override;
    bool IsUpdateTimer() const override { return _timer->IsUpdateTimer(); }
    void Tick() override;

private:
    // The countdown runs from the end of today's level until midnight.
    void UpdateState();
    // It also ends when today's level is free for another reason: a restored game, another language, a flight or a
    // clock that was put right.
    void EndOrUpdate();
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
    // The day whose level is done.
    DateTime _playedDay;
    double _secondsSinceUpdate = 0;
};
