#pragma once

#include "kit/config/documents/JsonConfig.h"

// Which service receives the revenue of a range of levels, and under which event names.
struct RevenueIntervalsEventConfig
{
    // The name of the service. AdRevenueLevelsIntervals defines the possible names and ignores all others.
    std::string Destination;
    bool TrackPositiveRevenue = false;
    std::string PositiveRevenueEventName;
    // Reports the same revenue as a negative number.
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

// Reports all revenue once level LevelStart is completed, then the revenue of each further LevelsInterval levels.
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
