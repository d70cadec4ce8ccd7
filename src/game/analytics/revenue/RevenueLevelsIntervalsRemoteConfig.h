#pragma once

#include "kit/config/documents/JsonConfig.h"

// Who is told the revenue of some levels, and under which names.
struct RevenueIntervalsEventConfig
{
    // "Appsflyer" or "Firebase".
    std::string Destination;
    bool TrackPositiveRevenue = false;
    std::string PositiveRevenueEventName;
    // The same sum with a minus.
    bool TrackNegativeRevenue = false;
    std::string NegativeRevenueEventName;
    bool TrackOnAndroid = false;
    bool TrackOnIOS = false;

    void Fields(Archive& a)
    {
        a("Destination", Destination);
        a("TrackPositiveRevenue", TrackPositiveRevenue);
        a("PositiveRevenueEventName", PositiveRevenueEventName);
        a("TrackNegativeRevenue", TrackNegativeRevenue);
        a("NegativeRevenueEventName", NegativeRevenueEventName);
        a("TrackOnAndroid", TrackOnAndroid);
        a("TrackOnIOS", TrackOnIOS);
    }
};

// Reports once all revenue up to its start level, and then, every so many levels, that of these levels.
struct RevenueIntervalsAnalyticsConfig
{
    std::string Id;
    int LevelStart = 0;
    int LevelsInterval = 0;
    std::vector<RevenueIntervalsEventConfig> Analytics;

    void Fields(Archive& a)
    {
        a("Id", Id);
        a("LevelStart", LevelStart);
        a("LevelsInterval", LevelsInterval);
        a("Analytics", Analytics);
    }
};

using RevenueIntervals = std::vector<RevenueIntervalsAnalyticsConfig>;

class RevenueLevelsIntervalsRemoteConfig : public JsonConfig<RevenueIntervals>
{
public:
    RevenueLevelsIntervalsRemoteConfig() : JsonConfig("revenue_levels_intervals") {}
};
