#include "ads/selectors/BannerRevenueProvider.h"

#include "ads/configuration/FormatConfigurations.h"

#include <algorithm>

BannerRevenueProvider::BannerRevenueProvider(
    Preferences& preferences, const std::string& adUnit, BannerSelectorConfiguration config)
    : _config(std::move(config)),
      _revenueConfig(_config.Revenue.value_or(SelectorRevenueConfiguration())),
      _storage(preferences, adUnit),
      _revenues(_config.MinimumRequestCount, _storage.GetCollectionState()),
      _startRevenue(Decimal::FromDouble(_storage.GetLastSuccessRevenueFloor()))
{
}

Decimal BannerRevenueProvider::GetTargetRevenue() const
{
    if (!_config.IsEnabled || _config.MinimumRequestCount < 1 || _startRevenue <= 0)
        return 0;
    const Decimal coefficient =
        _revenueConfig.HasMultipliers() ? EntryForAttempt(*_revenueConfig.RevenueMultipliers, _noFillAttempt) : 1;
    return std::max(_startRevenue * coefficient, _revenueConfig.MinRevenue);
}

void BannerRevenueProvider::OnLoadSuccess(Decimal revenue)
{
    ResetLoadStates();
    _revenues.Add(revenue.ToDouble());
    if (_config.MinimumRequestCount >= 1 && _revenues.Count() >= _config.MinimumRequestCount)
    {
        const bool isAverage = _config.RevenueAggregation == RevenueAggregation::Average;
        _startRevenue = isAverage ? CalculateAverageBidFloor() : CalculateMedianBidFloor();
        _storage.SaveLastSuccessRevenueFloor(_startRevenue.ToDouble());
        _revenues.ShiftLastToStart(_config.RequestCount < 1 ? _revenues.Count() : _config.RequestCount);
    }
    _storage.SaveCollectionState(_revenues.GetState());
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
    _revenues.Clear();
    _startRevenue = 0;
    _storage.Clear();
}

Decimal BannerRevenueProvider::CalculateMedianBidFloor() const
{
    const std::vector<double> sorted = _revenues.CopySorted();
    const size_t middle = sorted.size() / 2;
    return Decimal::FromDouble(sorted.size() % 2 == 1 ? sorted[middle] : (sorted[middle - 1] + sorted[middle]) * 0.5);
}

// Without the lowest and the highest price, where that leaves any.
Decimal BannerRevenueProvider::CalculateAverageBidFloor() const
{
    const Decimal sum = Decimal::FromDouble(_revenues.SumAll());
    if (_revenues.Count() <= 2)
        return sum / _revenues.Count();
    const Decimal inner = sum - Decimal::FromDouble(_revenues.MinValue()) - Decimal::FromDouble(_revenues.MaxValue());
    return inner / (_revenues.Count() - 2);
}
