#include "game/analytics/revenue/RevenueLevelsInterbalsDataHandler.h"

#include <algorithm>

void RevenueLevelsInterbalsDataHandler::ResizeFor(const RevenueIntervals& intervals)
{
    _size = MinSize;
    for (const RevenueIntervalsAnalyticsConfig& interval : intervals)
        _size = std::max({_size, int64_t(interval.LevelStart) + 1, int64_t(interval.LevelsInterval)});
}

double RevenueLevelsInterbalsDataHandler::AddRevenue(const std::string& locale, int levelId, double revenue)
{
    if (const int lastLevelId = _settings.RevenueCurrentLevelId.In(locale); lastLevelId != levelId)
        Flush(locale, lastLevelId);
    const double sum = _settings.RevenueForCurrentLevel.In(locale) + revenue;
    _settings.RevenueForCurrentLevel.In(locale) = sum;
    _settings.RevenueCurrentLevelId.In(locale) = levelId;
    return sum;
}

void RevenueLevelsInterbalsDataHandler::Flush(const std::string& locale, int levelId)
{
    const double revenue = _settings.RevenueForCurrentLevel.In(locale);
    if (revenue == 0)
        return;
    Levels levels = RestoreRevenueLevelsData(locale);
    levels[levelId] += revenue;
    TrimToSize(levels);
    _settings.RevenueLevelsData.In(locale) = levels;
    _settings.ClearCurrentRevenue(locale);
}

void RevenueLevelsInterbalsDataHandler::TrimToSize(Levels& levels) const
{
    if (int64_t(levels.Count()) <= _size)
        return;
    const std::vector<int> ids = levels.Keys();
    const int highest = std::ranges::max(ids);
    for (const int id : ids)
        if (id < highest - _size)
            levels.Remove(id);
}

double RevenueLevelsInterbalsDataHandler::GetRevenueSum(
    const std::string& locale, int firstLevelId, int lastLevelId) const
{
    double sum = 0;
    for (const auto& [id, revenue] : RestoreRevenueLevelsData(locale))
        if (id >= firstLevelId && id <= lastLevelId)
            sum += revenue;
    return sum;
}

std::optional<double> RevenueLevelsInterbalsDataHandler::TryGetRevenue(const std::string& locale, int levelId) const
{
    const Levels levels = RestoreRevenueLevelsData(locale);
    return levels.Contains(levelId) ? std::optional(levels.At(levelId)) : std::nullopt;
}
