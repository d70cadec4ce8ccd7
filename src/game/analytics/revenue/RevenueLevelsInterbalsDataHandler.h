#pragma once

#include "game/analytics/revenue/RevenuePlayerSettings.h"

// Keeps the revenue of each level in each language, and removes levels that no interval needs any more.
class RevenueLevelsInterbalsDataHandler
{
public:
    using Levels = OrderedMap<int, double>;

    explicit RevenueLevelsInterbalsDataHandler(RevenuePlayerSettings& settings) : _settings(settings) {}

    // Sets how many levels are kept, so that they are enough for these intervals.
    void ResizeFor(const RevenueIntervals& intervals);

    // Returns the revenue of the level so far.
    double AddRevenue(const std::string& locale, int levelId, double revenue);
    // Assigns the revenue since the last call to this level.
    void Flush(const std::string& locale, int levelId);

    // The sum of all levels from the first to the last one, without revenue that has not been flushed yet.
    double GetRevenueSum(const std::string& locale, int firstLevelId, int lastLevelId) const;
    std::optional<double> TryGetRevenue(const std::string& locale, int levelId) const;

private:
    static constexpr int64_t MinSize = 64;

    Levels RestoreRevenueLevelsData(const std::string& locale) const { return _settings.RevenueLevelsData.In(locale); }
    void TrimToSize(Levels& levels) const;

    RevenuePlayerSettings& _settings;
    int64_t _size = MinSize;
};
