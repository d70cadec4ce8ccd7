#pragma once

#include "ads/AdFormat.h"
#include "base/events/Event.h"
#include "base/objects/Object.h"

class AdRevenueLevelsIntervals;
class AppAnalytics;

// Receives the revenue of each advertisement in dollars and passes it on.
class AdRevenueService : public Object
{
public:
    // Both may be null.
    AdRevenueService(AppAnalytics* analytics, AdRevenueLevelsIntervals* intervals);

    void OnAdRevenuePaid(AdFormat format, double revenue);
    // Only adds the revenue to the current level, and reports nothing.
    void DebugOnRevenuePaid(double revenue);
    // Takes the total level id of a main level.
    void OnLevelComplete(int level);

    Event<AdFormat, double> OnRevenuePaid;

private:
    AppAnalytics* _analytics;
    AdRevenueLevelsIntervals* _intervals;
};
