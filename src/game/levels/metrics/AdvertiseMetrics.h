#pragma once

#include "ads/AdFormat.h"
#include "base/container/Container.h"
#include "game/levels/metrics/MetricStates.h"

class AdRevenueService;

// Remembers what the latest hundred advertisements of each kind have earned.
class AdvertiseMetrics : public Object, public IInitializable
{
public:
    AdvertiseMetrics(
        StateContainer<MetricAdvertiseInterEcpmLastState>& inter,
        StateContainer<MetricAdvertiseRewardEcpmLastState>& reward, AdRevenueService& revenue)
        : _inter(inter),
          _reward(reward),
          _revenue(revenue)
    {
    }

    const std::vector<double>& InterEcpm() { return _inter.Value().Values; }
    const std::vector<double>& RewardEcpm() { return _reward.Value().Values; }

    void Initialize() override;

private:
    void OnRevenuePaid(AdFormat format, double revenue);

    StateContainer<MetricAdvertiseInterEcpmLastState>& _inter;
    StateContainer<MetricAdvertiseRewardEcpmLastState>& _reward;
    AdRevenueService& _revenue;
};
