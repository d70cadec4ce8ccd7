#pragma once

#include "game/analytics/revenue/RevenueLevelsIntervalsRemoteConfig.h"
#include "kit/player/Saved.h"

// What advertisements have earned in each level of each language, and the intervals by which it is reported.
class RevenuePlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The revenue of finished levels by total level id.
    Saved<OrderedMap<int, double>, SaveFormat::Plain> RevenueLevelsData{this, PerLocale{"_RevenueLevelsData_"}};
    // The revenue that has not been added to RevenueLevelsData yet, and its level.
    Saved<double> RevenueForCurrentLevel{this, PerLocale{"_RevenueForCurrentLevel_"}};
    Saved<int> RevenueCurrentLevelId{this, PerLocale{"_RevenueCurrentLevelId_"}};

    void ClearCurrentRevenue(std::string_view locale)
    {
        RevenueForCurrentLevel.In(locale).Delete();
        RevenueCurrentLevelId.In(locale).Delete();
    }

    Saved<std::string> RevenueLevelsIntervalsConfigVersion{this, "_RevenueLevelsIntervalsConfigVersion"};
    Saved<RevenueIntervals, SaveFormat::Plain> RevenueLevelsIntervalsStoredConfig{
        this, "_RevenueLevelsIntervalsConfig"};

    // Unused, but the key must not be used for anything else.
    Saved<std::string> RevenueCurrentLocale{this, "_RevenueCurrentLocale"};
};
