#pragma once

#include "ads/AdFormat.h"
#include "base/events/Event.h"
#include "base/objects/Object.h"

class AdRevenueLevelsIntervals;
class AppAnalytics;

// Hears what each advertisement has earned, in dollars, and passes it on.
class AdRevenueService : public Object
{
public:
    // Either may be missing.
    AdRevenueService(AppAnalytics* analytics, AdRevenueLevelsIntervals* intervals);

    void OnAdRevenuePaid(AdFormat format, double revenue);
    // Only adds it to the level.
    void DebugOnRevenuePaid(double revenue);
    // The total number of a main level.
    void OnLevelComplete(int level);

    Event<AdFormat, double> OnRevenuePaid;

private:
    AppAnalytics* _analytics;
    AdRevenueLevelsIntervals* _intervals;
};
