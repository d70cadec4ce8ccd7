#include "ads/configuration/AdSettings.h"

#include "base/text/Letters.h"

#include <set>

namespace
{
template <class... Format>
std::vector<std::string> DistinctAdUnits(const AdSettings& settings, Format... format)
{
    std::vector<std::string> adUnits;
    std::set<std::string> seen;
    for (const std::optional<AdConfiguration>* configuration : {&settings.DefaultConfig, &settings.ActualConfig})
        if (*configuration)
            for (const std::string& adUnit : (*configuration)->GetAdUnitList(format...))
                if (seen.insert(ToLower(adUnit)).second)
                    adUnits.push_back(adUnit);
    return adUnits;
}
}

AdSettings::AdSettings(
    std::string userId, double initializeRetryTimeout, double catalogSaveLifetime,
    std::optional<AdConfiguration> defaultConfig, std::optional<AdConfiguration> actualConfig, std::string apiKey)
    : UserId(std::move(userId)),
      ApiKey(std::move(apiKey)),
      InitializeRetryTimeout(initializeRetryTimeout),
      CatalogSaveLifetime(catalogSaveLifetime),
      DefaultConfig(std::move(defaultConfig)),
      ActualConfig(std::move(actualConfig))
{
}

bool AdSettings::ApplyConfig(const std::optional<AdConfiguration>& actualConfig)
{
    if (!actualConfig || !actualConfig->IsValid())
        return false;
    ActualConfig = actualConfig;
    return true;
}

std::vector<std::string> AdSettings::GetAdUnitList() const
{
    return DistinctAdUnits(*this);
}

std::vector<std::string> AdSettings::GetAdUnitList(AdFormat format) const
{
    return DistinctAdUnits(*this, format);
}
