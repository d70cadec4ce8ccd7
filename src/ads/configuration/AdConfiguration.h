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

// The list and its entries are optional, because the validation treats a missing list, an empty list and a null entry
// as different faults.
template <class T>
using AdFormatList = std::optional<std::vector<std::optional<T>>>;

// The entries that are not null.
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

// The first entry for this ad unit, or null. Case and surrounding blanks are ignored.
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
    // If true, the mediation service starts only the configured ad units instead of all that it knows.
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
