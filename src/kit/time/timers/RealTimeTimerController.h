#pragma once

#include "engine/preferences/Preferences.h"
#include "kit/time/MyDtTime.h"
#include "kit/time/timers/ITimerController.h"

#include <memory>
#include <optional>

// A countdown in real time that continues while the game is closed. Only UpdateTimer, which the owner has to call,
// notices its end; so add listeners before the first call. Pass the start in UTC, so that a change of time zone does
// not change the length. A saved timer is always read in UTC.
class RealTimeTimerController : public Object, public ITimerController
{
public:
    // Continues the timer that was saved under this name, if any.
    RealTimeTimerController(const std::string& name, Preferences& preferences, const MyDtTime& time);

    // Does nothing while the timer runs.
    void StartTimer(DateTime start, TimeSpan interval);
    // Ends the countdown without an event.
    void StopTimer();
    // Changes the length of the running timer.
    void SetInterval(TimeSpan interval);
    void UpdateTimer();
    void ClearEventHandlers();

    // -1 if the timer is not running.
    int TotalSeconds() const override;
    bool IsUpdateTimer() const override { return _start.has_value(); }

    std::optional<DateTime> StartTimestamp() const { return _start; }
    std::optional<TimeSpan> Interval() const { return _interval; }
    std::optional<DateTime> EndTimestamp() const;
    // The end that the timer had when it was last stopped in this run of the game.
    std::optional<DateTime> GetLastEndTime() const { return _lastEndTime; }

private:
    void Save();

    const std::string _key;
    Preferences& _preferences;
    const MyDtTime& _time;
    std::optional<DateTime> _start;
    std::optional<TimeSpan> _interval;
    std::optional<DateTime> _lastEndTime;
};

// Makes the timers of the features.
class RealTimeTimerFactory : public Object
{
public:
    RealTimeTimerFactory(Preferences& preferences, const MyDtTime& time) : _preferences(preferences), _time(time) {}

    std::unique_ptr<RealTimeTimerController> NewTimer(const std::string& name) const
    {
        return std::make_unique<RealTimeTimerController>(name, _preferences, _time);
    }

private:
    Preferences& _preferences;
    const MyDtTime& _time;
};
