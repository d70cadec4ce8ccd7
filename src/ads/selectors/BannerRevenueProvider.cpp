#include "ads/selectors/BannerRevenueProvider.h"

#include "ads/configuration/FormatConfigurations.h"

#include <algorithm>

BannerRevenueProvider::BannerRevenueProvider(
    Preferences& preferences, const std::string& adUnit, BannerSelectorConfiguration config)
    : _config(std::move(config)),
      _revenueConfig(_config.Revenue.value_or(SelectorRevenueConfiguration())),
      _storage(preferences, adUnit),
      _revenueCollection(_config.MinimumRequestCount, _storage.GetCollectionState()),
      _startRevenue(Decimal::FromDouble(_storage.GetLastSuccessRevenueFloor()))
{
}

Decimal BannerRevenueProvider::GetTargetRevenue() const
{
    if (!_config.IsEnabled || !CanUseStartRevenue())
        return 0;
    return std::max(_startRevenue * GetTargetCoefficient(), _revenueConfig.MinRevenue);
}

void BannerRevenueProvider::OnLoadSuccess(Decimal revenue)
{
    ResetLoadStates();
    _revenueCollection.Add(revenue.ToDouble());
    UpdateRevenueIfNeeded();
    _storage.SaveCollectionState(_revenueCollection.GetState());
}

void BannerRevenueProvider::IncrementAttempt()
{
    ++_attempt;
    ++_noFillAttempt;
}

void BannerRevenueProvider::Reset()
{
    ResetLoadStates();
    _hided = false;
    _revenueCollection.Clear();
    _startRevenue = 0;
    _storage.Clear();
}

Decimal BannerRevenueProvider::GetTargetCoefficient() const
{
    return _revenueConfig.HasMultipliers() ? EntryForAttempt(*_revenueConfig.RevenueMultipliers, _noFillAttempt) : 1;
}

bool BannerRevenueProvider::ShouldRecalculateBidFloor() const
{
    return _config.MinimumRequestCount >= 1 && _revenueCollection.Count() >= _config.MinimumRequestCount;
}

// Once enough prices are known, calculates the new floor from them and drops the oldest.
void BannerRevenueProvider::UpdateRevenueIfNeeded()
{
    if (!ShouldRecalculateBidFloor())
        return;
    _startRevenue = CalculateBidFloor();
    _storage.SaveLastSuccessRevenueFloor(_startRevenue.ToDouble());
    _revenueCollection.ShiftLastToStart(_config.RequestCount < 1 ? _revenueCollection.Count() : _config.RequestCount);
}

Decimal BannerRevenueProvider::CalculateBidFloor() const
{
    const bool isAverage = _config.RevenueAggregation == RevenueAggregation::Average;
    return isAverage ? CalculateAverageBidFloor() : CalculateMedianBidFloor();
}

Decimal BannerRevenueProvider::CalculateMedianBidFloor() const
{
    const std::vector<double> sorted = _revenueCollection.CopySorted();
    const size_t middle = sorted.size() / 2;
    return Decimal::FromDouble(sorted.size() % 2 == 1 ? sorted[middle] : (sorted[middle - 1] + sorted[middle]) * 0.5);
}

// Leaves out the lowest and the highest price if there are more than two.
Decimal BannerRevenueProvider::CalculateAverageBidFloor() const
{
    const Decimal sum = Decimal::FromDouble(_revenueCollection.SumAll());
    if (_revenueCollection.Count() <= 2)
        return sum / _revenueCollection.Count();
    const Decimal inner =
        sum - Decimal::FromDouble(_revenueCollection.MinValue()) - Decimal::FromDouble(_revenueCollection.MaxValue());
    return inner / (_revenueCollection.Count() - 2);
}
