#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/configuration/SelectorConfigurations.h"

// Where the catalogue of valid ad units is fetched.
struct ValidateConfiguration
{
    std::string AdUnitListHost;
    double RequestTimeout = 0;
    std::optional<::RetryConfiguration> RetryConfiguration;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

// An absent list, an empty list and an empty entry are three different faults.
template <class T>
using AdFormatList = std::optional<std::vector<std::optional<T>>>;

// The entries that are there.
template <class Entry, class T>
std::vector<Entry> EntriesOf(const AdFormatList<T>& list)
{
    std::vector<Entry> entries;
    if (list)
        for (const std::optional<T>& entry : *list)
            if (entry)
                entries.push_back(*entry);
    return entries;
}

// The first entry of this ad unit, whatever the case and the blanks around it; null when there is none.
template <class Entry>
const Entry* FindProviderConfiguration(const std::vector<Entry>& entries, std::string_view adUnit)
{
    for (const Entry& entry : entries)
        if (entry.HasAdUnit(adUnit))
            return &entry;
    return nullptr;
}

// The whole document: which ad units there are, and how each is loaded and shown.
struct AdConfiguration
{
    // The mediation service starts only the listed units.
    bool IsSelectiveInitialization = false;
    ExtraParamsMap ExtraParams;
    AdFormatList<InterstitialConfiguration> Interstitials;
    AdFormatList<RewardedConfiguration> Rewards;
    AdFormatList<BannerConfiguration> Banners;
    std::optional<SelectorConfigurations> Selectors;
    std::optional<ValidateConfiguration> Validate;

    void Fields(Archive& a);
    // Names the first fault.
    AdParamValidationResult IsValid() const;

    bool HasAnyFormat() const;
    // The units that are not blank: interstitials, then videos, then banners.
    std::vector<std::string> GetAdUnitList() const;
    std::vector<std::string> GetAdUnitList(AdFormat format) const;
};
