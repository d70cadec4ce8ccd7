#pragma once

#include "game/analytics/revenue/RevenuePlayerSettings.h"

// Books revenue on levels, language by language, and forgets the levels that no interval reaches any more.
class RevenueLevelsInterbalsDataHandler
{
public:
    using Levels = OrderedMap<int, double>;

    explicit RevenueLevelsInterbalsDataHandler(RevenuePlayerSettings& settings) : _settings(settings) {}

    // From now on it keeps as many levels as these need.
    void FitTo(const RevenueIntervals& intervals);

    // Answers what the level has earned so far.
    double AddRevenue(const std::string& locale, int levelId, double revenue);
    // Books on this level what has come since the last time.
    void Flush(const std::string& locale, int levelId);

    // Of what is booked; both levels are included.
    double GetRevenueSum(const std::string& locale, int firstLevelId, int lastLevelId) const;
    std::optional<double> TryGetRevenue(const std::string& locale, int levelId) const;

private:
    static constexpr int64_t SmallestSize = 64;

    Levels RestoreRevenueLevelsData(const std::string& locale) const { return _settings.RevenueLevelsData.In(locale); }
    void TrimToSize(Levels& levels) const;

    RevenuePlayerSettings& _settings;
    int64_t _size = SmallestSize;
};
