#include "ads/blocker/AppHarbrSettings.h"

#include "ads/configuration/AdSettings.h"
#include "ads/contract/AdFormatExtensions.h"
#include "base/json/Archive.h"
#include "base/text/Letters.h"

#include <algorithm>

namespace
{
bool IsAdFormatEnabled(const std::vector<std::string>& values, AdFormat format)
{
    return std::ranges::any_of(
        values,
        [format](const std::string& value)
        {
            return EqualIgnoringCase(value, EnumName(format)) ||
                   EqualIgnoringCase(value, AdFormatExtensions::AdFormatToString(format));
        });
}
}

void AppHarbrBannerLocation::Fields(Archive& a)
{
    a("PositionX", PositionX);
    a("PositionY", PositionY);
    a("BannerPosition", BannerPosition);
}

void AppHarbrDebugInfo::Fields(Archive& a)
{
    a("IsDebug", IsDebug);
    a("BlockDomains", BlockDomains);
}

void AppHarbrSettings::Fields(Archive& a)
{
    a("Enabled", Enabled);
    a("InitializationTimeoutSec", InitializationTimeoutSec);
    a("AndroidKey", AndroidKey);
    a("IOSKey", IOSKey);
    a("EnabledAdTypes", EnabledAdTypes);
    a("BannerLocation", BannerLocation);
    a("DebugInfo", DebugInfo);
}

BlockerConfiguration ConfigurationCreator::CreateConfiguration(
    const AdSettings& adSettings, const AppHarbrSettings& settings)
{
    const auto watched = [&](AdFormat format)
    {
        return IsAdFormatEnabled(settings.EnabledAdTypes, format) ? std::optional(adSettings.GetAdUnitList(format))
                                                                  : std::nullopt;
    };
    BlockerConfiguration configuration{
        .AndroidKey = settings.AndroidKey,
        .IOSKey = settings.IOSKey,
        .Interstitials = watched(AdFormat::Inter),
        .Rewarded = watched(AdFormat::Reward)};
    if (settings.DebugInfo)
        configuration.Debug = {settings.DebugInfo->IsDebug, settings.DebugInfo->BlockDomains};

    if (const auto banners = watched(AdFormat::Banner))
    {
        const AppHarbrBannerLocation place = settings.BannerLocation.value_or(AppHarbrBannerLocation());
        configuration.Banners = std::vector<BlockerConfiguration::Banner>();
        for (const std::string& adUnit : *banners)
            configuration.Banners->push_back({adUnit, place.PositionX, place.PositionY, place.BannerPosition});
    }
    return configuration;
}
