#include "ads/configuration/AdConfiguration.h"

#include "base/json/Archive.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"

#include <map>

namespace
{
std::string EntryLabel(const std::string& name, size_t index)
{
    return name + "[" + std::to_string(index) + "]";
}

template <class T>
AdValidity CheckFormatList(const std::string& name, const AdFormatList<T>& list)
{
    if (!list)
        return AdValidity::Invalid(name + " is null");
    if (list->empty())
        return AdValidity::Invalid(name + " is empty");
    for (size_t i = 0; i < list->size(); ++i)
    {
        if (!(*list)[i])
            return AdValidity::Invalid(EntryLabel(name, i) + " is null");
        if (const AdValidity entry = AdValidity::FromChild(EntryLabel(name, i), (*list)[i]); !entry)
            return entry;
    }
    return AdValidity::Valid();
}

// All lists share `declared`, which remembers where each unit was found first.
AdValidity CheckDuplicateUnits(
    const std::string& name, const std::vector<std::string>& adUnits, std::map<std::string, std::string>& declared)
{
    for (size_t i = 0; i < adUnits.size(); ++i)
    {
        const auto [first, isNew] = declared.emplace(ToLower(adUnits[i]), EntryLabel(name, i));
        if (!isNew)
            return AdValidity::Invalid(
                EntryLabel(name, i) + ": AdUnit " + adUnits[i] + " is already declared in " + first->second);
    }
    return AdValidity::Valid();
}

template <class Selector, class T>
AdValidity CheckSelectorTargets(
    const std::string& name, const std::optional<Selector>& selector, const std::string& listName,
    const AdFormatList<T>& list)
{
    if (!selector || !selector->IsEnabled)
        return AdValidity::Valid();
    if (!selector->HasAdUnits())
        return AdValidity::Invalid(name + ": IsEnabled is true but AdUnits is null or empty");
    const auto entries = EntriesOf<AdFormatConfiguration>(list);
    for (const std::string& adUnit : *selector->AdUnits)
        if (!FindProviderConfiguration(entries, adUnit))
            return AdValidity::Invalid(
                name + ": IsEnabled is true but AdUnits[" + adUnit + "] is not declared in " + listName);
    return AdValidity::Valid();
}

// A selector sends a price floor before each load, so the library must start the loads itself.
AdValidity CheckManualLoad(const std::optional<BannerSelectorConfiguration>& selector, const AdConfiguration& document)
{
    if (!selector || !selector->IsEnabled || !selector->AdUnits)
        return AdValidity::Valid();
    const auto banners = EntriesOf<BannerConfiguration>(document.Banners);
    for (const std::string& adUnit : *selector->AdUnits)
    {
        const BannerConfiguration* banner = FindProviderConfiguration(banners, adUnit);
        if (banner && !banner->LoadConfiguration->IsManualLoadEnabled)
            return AdValidity::Invalid(
                "Banner: IsEnabled is true but Banners[" + adUnit + "].LoadConfiguration.IsManualLoadEnabled is false");
    }
    return AdValidity::Valid();
}

AdValidity CheckSelectors(const AdConfiguration& document)
{
    if (!document.Selectors)
        return AdValidity::Valid();
    const SelectorConfigurations& selectors = *document.Selectors;
    return AdValidity::FirstOf({
        selectors.IsValid(),
        CheckSelectorTargets("Interstitial", selectors.Interstitial, "Interstitials", document.Interstitials),
        CheckSelectorTargets("Reward", selectors.Reward, "Rewards", document.Rewards),
        CheckSelectorTargets("Banner", selectors.Banner, "Banners", document.Banners),
        CheckManualLoad(selectors.Banner, document),
    });
}

template <class T>
std::vector<std::string> EnumerateAdUnits(const AdFormatList<T>& list)
{
    std::vector<std::string> adUnits;
    for (const auto& entry : EntriesOf<AdFormatConfiguration>(list))
        if (!Trim(entry.AdUnit()).empty())
            adUnits.push_back(entry.AdUnit());
    return adUnits;
}
}

void ValidateConfiguration::Fields(Archive& a)
{
    a("AdUnitListHost", AdUnitListHost);
    a("RequestTimeout", RequestTimeout);
    a("RetryConfiguration", RetryConfiguration);
}

AdValidity ValidateConfiguration::IsValid() const
{
    if (Trim(AdUnitListHost).empty())
        return AdValidity::Invalid("ValidateConfiguration.AdUnitListHost is null or whitespace");
    if (RequestTimeout < 0)
        return AdValidity::Invalid("ValidateConfiguration.RequestTimeout is negative");
    if (!RetryConfiguration)
        return AdValidity::Invalid("ValidateConfiguration.RetryConfiguration is null");
    return AdValidity::FromChild("RetryConfiguration", RetryConfiguration);
}

void AdConfiguration::Fields(Archive& a)
{
    a("IsSelectiveInitialization", IsSelectiveInitialization);
    a("ExtraParams", ExtraParams);
    a("Interstitials", Interstitials);
    a("Rewards", Rewards);
    a("Banners", Banners);
    a("Selectors", Selectors);
    a("Validate", Validate);
}

AdValidity AdConfiguration::IsValid() const
{
    const AdValidity lists = AdValidity::FirstOf({
        CheckFormatList("Interstitials", Interstitials),
        CheckFormatList("Rewards", Rewards),
        CheckFormatList("Banners", Banners),
    });
    if (!lists)
        return lists;

    std::map<std::string, std::string> declared;
    return AdValidity::FirstOf({
        CheckDuplicateUnits("Interstitials", EnumerateAdUnits(Interstitials), declared),
        CheckDuplicateUnits("Rewards", EnumerateAdUnits(Rewards), declared),
        CheckDuplicateUnits("Banners", EnumerateAdUnits(Banners), declared),
        AdValidity::FromChild("Selectors", CheckSelectors(*this)),
        Validate ? AdValidity::FromChild("Validate", Validate) : AdValidity::Invalid("Validate is null"),
    });
}

bool AdConfiguration::HasAnyFormat() const
{
    return (Interstitials && !Interstitials->empty()) || (Rewards && !Rewards->empty()) ||
           (Banners && !Banners->empty());
}

std::vector<std::string> AdConfiguration::GetAdUnitList() const
{
    std::vector<std::string> adUnits;
    for (const AdFormat format : {AdFormat::Inter, AdFormat::Reward, AdFormat::Banner})
        for (std::string& adUnit : GetAdUnitList(format))
            adUnits.push_back(std::move(adUnit));
    return adUnits;
}

std::vector<std::string> AdConfiguration::GetAdUnitList(AdFormat format) const
{
    switch (format)
    {
    case AdFormat::Inter:
        return EnumerateAdUnits(Interstitials);
    case AdFormat::Reward:
        return EnumerateAdUnits(Rewards);
    case AdFormat::Banner:
        return EnumerateAdUnits(Banners);
    default:
        return {};
    }
}
