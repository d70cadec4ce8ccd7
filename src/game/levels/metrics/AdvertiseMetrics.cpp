#include "game/levels/metrics/AdvertiseMetrics.h"

#include "game/analytics/revenue/AdRevenueService.h"
#include "game/levels/metrics/LatestValues.h"

void AdvertiseMetrics::Initialize()
{
    _revenue.OnRevenuePaid.Add(this, &AdvertiseMetrics::OnRevenuePaid);
}

void AdvertiseMetrics::OnRevenuePaid(AdFormat format, double revenue)
{
    constexpr size_t MaxCount = 100;
    const double ecpm = revenue * 1000;
    if (format == AdFormat::Inter)
        _inter.SetValue({WithLatest(InterEcpm(), ecpm, MaxCount)});
    else if (format == AdFormat::Reward)
        _reward.SetValue({WithLatest(RewardEcpm(), ecpm, MaxCount)});
}
