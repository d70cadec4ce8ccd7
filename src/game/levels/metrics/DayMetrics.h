#pragma once

#include "base/container/Container.h"
#include "engine/frame/Clocks.h"
#include "game/levels/metrics/MetricStates.h"

class MyDtTime;

// Counts the days on which the player has played. A clock that is turned back changes nothing.
class DayMetrics : public Object, public ITickable
{
public:
    DayMetrics(
        StateContainer<MetricDayLastDateState>& lastDate, StateContainer<MetricDayCountTotalState>& countTotal,
        StateContainer<MetricDayMissedCountState>& missedCount, const MyDtTime& dates, const Clocks& clocks)
        : _lastDate(lastDate),
          _countTotal(countTotal),
          _missedCount(missedCount),
          _dates(dates),
          _clocks(clocks)
    {
    }

    int DayCountTotal() { return _countTotal.Value().Count; }
    // The days without play between the last two days of play.
    int DayMissedCount() { return _missedCount.Value().Count; }

    void Tick() override;

private:
    StateContainer<MetricDayLastDateState>& _lastDate;
    StateContainer<MetricDayCountTotalState>& _countTotal;
    StateContainer<MetricDayMissedCountState>& _missedCount;
    const MyDtTime& _dates;
    const Clocks& _clocks;
    double _nextCheckTime = 0;
};
