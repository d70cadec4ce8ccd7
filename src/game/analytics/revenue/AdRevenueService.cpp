#include "game/analytics/revenue/AdRevenueService.h"

#include "game/analytics/AppAnalytics.h"
#include "game/analytics/revenue/AdRevenueLevelsIntervals.h"

AdRevenueService::AdRevenueService(AppAnalytics* analytics, AdRevenueLevelsIntervals* intervals)
    : _analytics(analytics),
      _intervals(intervals)
{
}

void AdRevenueService::OnAdRevenuePaid(AdFormat format, double revenue)
{
    if (_analytics)
        _analytics->TrackRevenueEvent(revenue);
    DebugOnRevenuePaid(revenue);
    OnRevenuePaid(format, revenue);
}

void AdRevenueService::DebugOnRevenuePaid(double revenue)
{
    if (_intervals)
        _intervals->AggregateRevenue(revenue);
}

void AdRevenueService::OnLevelComplete(int level)
{
    if (_intervals)
        _intervals->TrySendAnalytics(level);
}
