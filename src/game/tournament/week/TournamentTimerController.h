#pragma once

#include "game/tournament/week/TournamentServices.h"
#include "kit/time/timers/ITimerController.h"

// Counts down to the end of a week, by the server's clock.
class TournamentTimerController : public Object, public ITimerController
{
public:
    // weekEndTimestamp is in milliseconds since 1970.
    TournamentTimerController(
        const TournamentServices& services, int weekStartTimeOffsetSec, int64_t weekEndTimestamp,
        int recountIntervalSec)
        : _services(services),
          _weekStartTimeOffsetSec(weekStartTimeOffsetSec),
          _recountInterval(TimeSpan::FromSeconds(recountIntervalSec))
    {
        SetWeekEnd(weekEndTimestamp);
    }

    void SetWeekEnd(int64_t timestamp)
    {
        _weekEndDateTime = DateTime::UnixEpoch() + TimeSpan::FromMilliseconds(double(timestamp));
    }

    // All three values are used as milliseconds, whatever their names say.
    TimeSpan ServerOffset() const
    {
        return TimeSpan::FromMilliseconds(
            _services.Realtime.ServerTimeOffset() + double(_services.TestDateOffsetSec) + _weekStartTimeOffsetSec);
    }
    DateTime ServerNow() const { return _services.GetDateUtcNow() + ServerOffset(); }

    // Below 0 after the end.
    int TotalSeconds() const override { return SecondsUntil(_weekEndDateTime); }
    bool IsUpdateTimer() const override { return _weekEndDateTime >= ServerNow(); }
    int TotalSecondsTillNextWeek() const { return SecondsUntil(_weekEndDateTime + _recountInterval); }

private:
    int SecondsUntil(DateTime time) const { return int(std::clamp((time - ServerNow()).TotalSeconds(), -2e9, 2e9)); }

    const TournamentServices& _services;
    const int _weekStartTimeOffsetSec;
    DateTime _weekEndDateTime;
    const TimeSpan _recountInterval;
};
