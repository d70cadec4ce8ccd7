#include "ads/selectors/FullscreenRevenueProvider.h"

#include "ads/configuration/FormatConfigurations.h"

#include <algorithm>

void FullscreenRevenueProvider::Initialize(const FullscreenSelectorConfiguration& configuration)
{
    _configuration = configuration.Revenue.value_or(SelectorRevenueConfiguration());
    _isEnabled = configuration.IsEnabled;
    Reset();
}

Decimal FullscreenRevenueProvider::GetTargetRevenue() const
{
    Decimal target = _baseRevenue;
    if (_baseRevenue == 0)
        target = _configuration.StartRevenue;
    else if (_configuration.HasMultipliers())
        target = EntryForAttempt(*_configuration.RevenueMultipliers, _attempt) * _baseRevenue;
    // If two values are equal, std::max returns the first, which keeps its own number of decimal places.
    return std::max({target, Decimal(), _configuration.MinRevenue});
}

void FullscreenRevenueProvider::SetBaseRevenue(Decimal revenue)
{
    if (_baseRevenue == 0 && revenue != 0)
        _attempt = 0;
    _baseRevenue = revenue;
}

void FullscreenRevenueProvider::IncrementAttempt()
{
    if (_baseRevenue != 0)
        ++_attempt;
}

void FullscreenRevenueProvider::Reset()
{
    _attempt = 0;
    _baseRevenue = 0;
}
