#pragma once

#include "base/dates/DateTime.h"
#include "engine/nodes/Component.h"
#include "game/daily/starday/DailyMechanicPlayerSettings.h"
#include "game/rewards/calendar/CalendarRewardController.h"
#include "kit/time/timers/ITimerController.h"

class AppAnalytics;
class GameElements;
class MyDtTime;

// Counts down to the end of a bonus rule, in game time.
class DailyMechanicTimer : public Component, public ITimerController
{
public:
    void StartTimer(TimeSpan left);

    int TotalSeconds() const override { return int(_eventTime); }
    bool IsUpdateTimer() const override { return _isUpdateTimer; }

    void OnUpdate(float seconds) override;

private:
    double _eventTime = 0;
    bool _isUpdateTimer = false;
};

// Knows the bonus rule of the day, and ends it at midnight.
class DailyMechanicsController : public Component, public IRewardEvents
{
public:
    static DailyMechanicsController& Build(Node& parent);

    // Raised when a rule has begun and should be explained to the player.
    Event<> OnMechanicActivated;
    // A rule has begun or ended.
    Event<> OnMechanicUpdated;

    DailyMechanicType CurrentMechanic() const { return _currentMechanic; }
    ITimerController& TimerController() const { return *_timer; }
    // Starts a rule, which then lasts until midnight. Does nothing if it applies already.
    void Activate(DailyMechanicType type);
    // A document may name an event that this version does not know; then nothing happens.
    void Activate(RewardEventType type) override;
    bool IsActive(RewardEventType type) const override;
    // Whether the player has reached the level at which the rule opens.
    bool IsUnlock(DailyMechanicType type) const;

    void OnCreate() override;
    // The timer does not run during a pause, so the end date is checked afterwards.
    void OnPause(bool isPaused) override;

private:
    void UpdateMechanicsStatusMap();
    void SetupMechanicTimer();
    void TrackCollectedElements(DailyMechanicType type);
    void CheckEndDate();

    Service<DailyMechanicPlayerSettings> _settings;
    Service<const GameElements> _elements;
    Service<const MyDtTime> _time;
    Service<AppAnalytics> _analytics;

    Ref<DailyMechanicTimer> _timer;
    DailyMechanicType _currentMechanic = DailyMechanicType::None;
};
