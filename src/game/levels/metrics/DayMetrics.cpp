#include "game/levels/metrics/DayMetrics.h"

#include "kit/time/MyDtTime.h"

#include <algorithm>

void DayMetrics::Tick()
{
    constexpr double CheckIntervalSeconds = 1;
    if (_clocks.UnscaledTime() < _nextCheckTime)
        return;
    _nextCheckTime = _clocks.UnscaledTime() + CheckIntervalSeconds;

    const DateTime today = _dates.Now().Date().WithKind(DateKind::None);
    const DateTime lastDate = _dates.CorrectSavedDate(_lastDate.Value().LastDate);
    if (today <= lastDate)
        return;
    const bool isFirst = lastDate == DateTime();
    _lastDate.SetValue({today});
    _countTotal.SetValue({DayCountTotal() + 1});
    _missedCount.SetValue({isFirst ? 0 : std::max(0, (today - lastDate).Days() - 1)});
}
