#include "ads/configuration/FormatConfigurations.h"

#include "base/json/Archive.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"

#include <algorithm>

namespace
{
bool HasNegativeTime(const std::vector<double>& times)
{
    return std::any_of(times.begin(), times.end(), [](double time) { return time < 0; });
}
}

void ExtraParamsConfiguration::Fields(Archive& a)
{
    a("ExtraParams", ExtraParams);
    a("LocalExtraParams", LocalExtraParams);
}

void AdUnitConfiguration::Fields(Archive& a)
{
    a("AdUnit", AdUnit);
    a("ExtraParams", ExtraParams);
    if (a.IsReading())
        AdUnit = ToLower(Trim(AdUnit));
}

AdValidity AdUnitConfiguration::IsValid() const
{
    if (Trim(AdUnit).empty())
        return AdValidity::Invalid("AdUnitConfiguration.AdUnit is null or whitespace");
    if (AdUnit.size() != 16 || AdUnit.find_first_not_of("0123456789abcdefABCDEF") != AdUnit.npos)
        return AdValidity::Invalid(
            "AdUnitConfiguration.AdUnit " + AdUnit + " must be a 16-character hexadecimal MAX id");
    return AdValidity::FromChild("ExtraParams", ExtraParams);
}

void RetryConfiguration::Fields(Archive& a)
{
    a("IsEnabled", IsEnabled);
    a("RetryTimeouts", RetryTimeouts);
}

AdValidity RetryConfiguration::IsValid() const
{
    if (!RetryTimeouts)
        return AdValidity::Invalid("RetryConfiguration.RetryTimeouts is null");
    if (IsEnabled && RetryTimeouts->empty())
        return AdValidity::Invalid("RetryConfiguration: IsEnabled is true but RetryTimeouts is empty");
    if (HasNegativeTime(*RetryTimeouts))
        return AdValidity::Invalid("RetryConfiguration.RetryTimeouts contains a negative value");
    return AdValidity::Valid();
}

void LoadConfiguration::Fields(Archive& a)
{
    a("NoResultTimeout", NoResultTimeout);
    a("LoadTimeouts", LoadTimeouts);
    a("RetryConfiguration", RetryConfiguration);
}

AdValidity LoadConfiguration::IsValid() const
{
    if (NoResultTimeout < 0)
        return AdValidity::Invalid("LoadConfiguration.NoResultTimeout is negative");
    if (!LoadTimeouts)
        return AdValidity::Invalid("LoadConfiguration.LoadTimeouts is null");
    if (HasNegativeTime(*LoadTimeouts))
        return AdValidity::Invalid("LoadConfiguration.LoadTimeouts contains a negative value");
    if (!RetryConfiguration)
        return AdValidity::Invalid("LoadConfiguration.RetryConfiguration is null");
    return AdValidity::FromChild("RetryConfiguration", RetryConfiguration);
}

void PlaceholderConfiguration::Fields(Archive& a)
{
    a("IsEnabled", IsEnabled);
    a("IsRewardGranted", IsRewardGranted);
    a("IgnoreTime", IgnoreTime);
    a("WaitTime", WaitTime);
}

AdValidity PlaceholderConfiguration::IsValid() const
{
    if (IgnoreTime >= 0 && WaitTime >= 0)
        return AdValidity::Valid();
    return AdValidity::Invalid("PlaceholderConfiguration: IgnoreTime or WaitTime is negative");
}

void ShowConfiguration::Fields(Archive& a)
{
    a("NoResultTimeout", NoResultTimeout);
    a("RewardAfterHideTimeout", RewardAfterHideTimeout);
    a("PlaceholderConfiguration", PlaceholderConfiguration);
}

AdValidity ShowConfiguration::IsValid() const
{
    if (NoResultTimeout < 0 || RewardAfterHideTimeout < 0)
        return AdValidity::Invalid("ShowConfiguration: NoResultTimeout or RewardAfterHideTimeout is negative");
    if (!PlaceholderConfiguration)
        return AdValidity::Invalid("ShowConfiguration.PlaceholderConfiguration is null");
    return AdValidity::FromChild("PlaceholderConfiguration", PlaceholderConfiguration);
}

void BannerLoadConfiguration::Fields(Archive& a)
{
    a("IsManualLoadEnabled", IsManualLoadEnabled);
    a("LoadInterval", LoadInterval);
    a("RetryIntervals", RetryIntervals);
    a("NoResultTimeout", NoResultTimeout);
}

AdValidity BannerLoadConfiguration::IsValid() const
{
    if (LoadInterval < 0)
        return AdValidity::Invalid("BannerLoadConfiguration.LoadInterval is negative");
    if (NoResultTimeout < 0)
        return AdValidity::Invalid("BannerLoadConfiguration.NoResultTimeout is negative");
    if (!RetryIntervals)
        return AdValidity::Invalid("BannerLoadConfiguration.RetryIntervals is null");
    for (size_t i = 0; i < RetryIntervals->size(); ++i)
        if ((*RetryIntervals)[i] < 0)
            return AdValidity::Invalid("BannerLoadConfiguration.RetryIntervals[" + std::to_string(i) + "] is negative");
    return AdValidity::Valid();
}

bool AdFormatConfiguration::HasAdUnit(std::string_view adUnit) const
{
    return AdUnitConfiguration && EqualIgnoringCase(Trim(AdUnitConfiguration->AdUnit), Trim(adUnit));
}

void FullscreenConfiguration::Fields(Archive& a)
{
    a("AdUnitConfiguration", AdUnitConfiguration);
    a("LoadConfiguration", LoadConfiguration);
    a("ShowConfiguration", ShowConfiguration);
}

AdValidity FullscreenConfiguration::IsValid() const
{
    if (!AdUnitConfiguration)
        return AdValidity::Invalid("FullscreenConfiguration.AdUnitConfiguration is null");
    if (!LoadConfiguration)
        return AdValidity::Invalid("FullscreenConfiguration.LoadConfiguration is null");
    if (!ShowConfiguration)
        return AdValidity::Invalid("FullscreenConfiguration.ShowConfiguration is null");
    return AdValidity::FirstOf({
        AdValidity::FromChild("AdUnitConfiguration", AdUnitConfiguration),
        AdValidity::FromChild("LoadConfiguration", LoadConfiguration),
        AdValidity::FromChild("ShowConfiguration", ShowConfiguration),
    });
}

void BannerConfiguration::Fields(Archive& a)
{
    a("AdUnitConfiguration", AdUnitConfiguration);
    a("LoadConfiguration", LoadConfiguration);
}

AdValidity BannerConfiguration::IsValid() const
{
    if (!AdUnitConfiguration)
        return AdValidity::Invalid("BannerConfiguration.AdUnitConfiguration is null");
    if (!LoadConfiguration)
        return AdValidity::Invalid("BannerConfiguration.LoadConfiguration is null");
    return AdValidity::FirstOf({
        AdValidity::FromChild("AdUnitConfiguration", AdUnitConfiguration),
        AdValidity::FromChild("LoadConfiguration", LoadConfiguration),
    });
}
