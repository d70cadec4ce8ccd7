#include "ads/configuration/SelectorConfigurations.h"

#include "base/json/Archive.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"

namespace
{
AdValidity CheckSelectorUnits(const std::string& name, const AdSelectorConfiguration& selector)
{
    if (!selector.AdUnits)
        return AdValidity::Invalid(name + ".AdUnits is null");
    for (const std::string& adUnit : *selector.AdUnits)
        if (Trim(adUnit).empty())
            return AdValidity::Invalid(name + ".AdUnits contains a null or whitespace value");
    return AdValidity::Valid();
}

AdValidity CheckSelectorRevenue(const std::string& name, const AdSelectorConfiguration& selector)
{
    if (!selector.Revenue)
        return AdValidity::Invalid(name + ".Revenue is null");
    if (selector.IsEnabled && !selector.Revenue->HasMultipliers())
        return AdValidity::Invalid(name + ": IsEnabled is true but Revenue.RevenueMultipliers is null or empty");
    return AdValidity::FromChild("Revenue", selector.Revenue);
}
}

void SelectorRevenueConfiguration::Fields(Archive& a)
{
    a("IsCleanupRevenue", IsCleanupRevenue);
    a("StartRevenue", StartRevenue);
    a("MinRevenue", MinRevenue);
    a("RevenueMultipliers", RevenueMultipliers);
}

AdValidity SelectorRevenueConfiguration::IsValid() const
{
    const std::string name = "SelectorRevenueConfiguration";
    if (!RevenueMultipliers)
        return AdValidity::Invalid(name + ".RevenueMultipliers is null");
    for (size_t i = 0; i < RevenueMultipliers->size(); ++i)
        if ((*RevenueMultipliers)[i] < 0)
            return AdValidity::Invalid(name + ".RevenueMultipliers[" + std::to_string(i) + "] is negative");
    if (MinRevenue < 0 || StartRevenue < 0)
        return AdValidity::Invalid(name + ": MinRevenue or StartRevenue is negative");
    return AdValidity::Valid();
}

std::string SelectorRevenueConfiguration::ToString() const
{
    std::vector<std::string> multipliers;
    for (const Decimal multiplier : RevenueMultipliers.value_or(std::vector<Decimal>()))
        multipliers.push_back(multiplier.ToString());
    return std::string("IsCleanupRevenue = ") + (IsCleanupRevenue ? "True" : "False") +
           ", StartRevenue = " + StartRevenue.ToString() + ", MinRevenue = " + MinRevenue.ToString() +
           ",  RevenueMultipliers = [" + Join(multipliers, ",") + "]";
}

void FullscreenSelectorConfiguration::Fields(Archive& a)
{
    a("IsEnabled", IsEnabled);
    a("AdUnits", AdUnits);
    a("MaxAttempts", MaxAttempts);
    a("LoadTimeout", LoadTimeout);
    a("Revenue", Revenue);
    if (a.IsReading() && AdUnits)
        for (std::string& adUnit : *AdUnits)
            adUnit = ToLower(Trim(adUnit));
}

AdValidity FullscreenSelectorConfiguration::IsValid() const
{
    const std::string name = "FullscreenSelectorConfiguration";
    if (const AdValidity units = CheckSelectorUnits(name, *this); !units)
        return units;
    if (AdUnits->empty())
        return AdValidity::Invalid(name + ".AdUnits is empty");
    if (MaxAttempts < 1)
        return AdValidity::Invalid(name + ".MaxAttempts is not positive");
    if (LoadTimeout < 0)
        return AdValidity::Invalid(name + ".LoadTimeout is negative");
    return CheckSelectorRevenue(name, *this);
}

void BannerSelectorConfiguration::Fields(Archive& a)
{
    a("IsEnabled", IsEnabled);
    a("AdUnits", AdUnits);
    a("MinimumRequestCount", MinimumRequestCount);
    a("RequestCount", RequestCount);
    a("RevenueAggregation", RevenueAggregation);
    a("Revenue", Revenue);
}

AdValidity BannerSelectorConfiguration::IsValid() const
{
    const std::string name = "BannerSelectorConfiguration";
    if (const AdValidity units = CheckSelectorUnits(name, *this); !units)
        return units;
    if (IsEnabled && (MinimumRequestCount < 1 || AdUnits->empty()))
        return AdValidity::Invalid(
            name + ": IsEnabled is true but MinimumRequestCount is not positive or AdUnits is empty");
    if (MinimumRequestCount < 0 || RequestCount < 0)
        return AdValidity::Invalid(name + ": MinimumRequestCount or RequestCount is negative");
    if (RequestCount > MinimumRequestCount)
        return AdValidity::Invalid(name + ".RequestCount is greater than MinimumRequestCount");
    return CheckSelectorRevenue(name, *this);
}

void SelectorConfigurations::Fields(Archive& a)
{
    a("Interstitial", Interstitial);
    a("Reward", Reward);
    a("Banner", Banner);
}

AdValidity SelectorConfigurations::IsValid() const
{
    return AdValidity::FirstOf({
        AdValidity::FromChild("Interstitial", Interstitial),
        AdValidity::FromChild("Reward", Reward),
        AdValidity::FromChild("Banner", Banner),
    });
}
