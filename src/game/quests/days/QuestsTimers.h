#pragma once

#include "kit/time/timers/RealTimeTimerController.h"

class AppAnalytics;
class GlobalEventManager;
class QuestsHandler;
class QuestsPlayerSettings;
class QuestsRemoteConfig;

// The timers for the wait until the daily quests unlock, and then for the quests' day and week. Both end at midnight in
// the player's time zone.
class QuestsTimers : public Object
{
public:
    QuestsTimers(
        const RealTimeTimerFactory& timers, QuestsPlayerSettings& settings, const QuestsHandler& handler,
        const QuestsRemoteConfig& config, const MyDtTime& time, GlobalEventManager& events, AppAnalytics& analytics);

    RealTimeTimerController& UnlockQuestsTimer() const { return *_unlock; }
    RealTimeTimerController& DailyQuestsTimer() const { return *_daily; }
    RealTimeTimerController& WeeklyQuestsTimer() const { return *_weekly; }

    // Starts the timers that should be running but are not.
    void SetupTimers();
    void UpdateTimers();

private:
    void OnUnlockTimerEnd();
    void OnDailyTimerEnd();
    void OnWeeklyTimerEnd();

    QuestsPlayerSettings& _settings;
    const QuestsHandler& _handler;
    const QuestsRemoteConfig& _config;
    const MyDtTime& _time;
    AppAnalytics& _analytics;
    std::unique_ptr<RealTimeTimerController> _unlock;
    std::unique_ptr<RealTimeTimerController> _daily;
    std::unique_ptr<RealTimeTimerController> _weekly;
};
