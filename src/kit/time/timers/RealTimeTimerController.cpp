#include "kit/time/timers/RealTimeTimerController.h"

#include "base/dates/TimeZone.h"
#include "base/errors/Errors.h"
#include "base/json/Records.h"
#include "base/log/ExceptionLog.h"

#include <algorithm>
#include <limits>

namespace
{
struct TimerData
{
    int64_t StartTimestamp = 0;
    int64_t Interval = 0;

    void Fields(Archive& a)
    {
        a("StartTimestamp", StartTimestamp);
        a("Interval", Interval);
    }
};
}

RealTimeTimerController::RealTimeTimerController(
    const std::string& name, Preferences& preferences, const MyDtTime& time)
    : _key("_t_" + name),
      _preferences(preferences),
      _time(time)
{
    const std::string text = _preferences.GetString(_key);
    if (text.empty())
        return;
    // A saved timer that cannot be read, or whose end is not a valid date, is ignored.
    Guarded(
        _key,
        [&]
        {
            const auto data = ReadRecord<TimerData>(text);
            const DateTime start = DateTime::FromBinary(data.StartTimestamp, DeviceTimeZone()).ToUtc(DeviceTimeZone());
            const DateTime end = start + TimeSpan{data.Interval};
            _start = start;
            _interval = end - start;
        });
}

void RealTimeTimerController::StartTimer(DateTime start, TimeSpan interval)
{
    if (IsUpdateTimer())
        return;
    _start = start;
    _interval = interval;
    Save();
    OnTimerStart();
}

void RealTimeTimerController::StopTimer()
{
    if (!IsUpdateTimer())
        return;
    _lastEndTime = EndTimestamp();
    _start.reset();
    _interval.reset();
    _preferences.DeleteKey(_key);
}

void RealTimeTimerController::SetInterval(TimeSpan interval)
{
    _interval = interval;
    if (!IsUpdateTimer())
        throw InvalidState("the timer is not running");
    Save();
}

void RealTimeTimerController::UpdateTimer()
{
    if (!_start)
        return;
    if (const DateTime begun = _time.CorrectStart(*_start); begun < *_start && _time.IsSet())
    {
        _start = begun;
        Save();
    }
    if (_time.ElapsedTime(*_start) <= *_interval)
        return;
    StopTimer();
    OnTimerEnd();
}

void RealTimeTimerController::ClearEventHandlers()
{
    OnTimerStart.Clear();
    OnTimerEnd.Clear();
}

int RealTimeTimerController::TotalSeconds() const
{
    if (!_start)
        return -1;
    // If the clock was changed by many years, the number of seconds may not fit into an int.
    constexpr double most = std::numeric_limits<int>::max();
    return int(std::clamp((*_interval - _time.ElapsedTime(*_start)).TotalSeconds(), 0., most));
}

std::optional<DateTime> RealTimeTimerController::EndTimestamp() const
{
    return _start && _interval ? std::optional(*_start + *_interval) : std::nullopt;
}

void RealTimeTimerController::Save()
{
    _preferences.SetString(_key, WriteRecord(TimerData{_start->ToBinary(DeviceTimeZone()), _interval->Ticks}));
}
