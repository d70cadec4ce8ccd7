#include "game/advertising/AdvertisingRemoteConfigs.h"

#include <algorithm>

std::shared_ptr<AdSettings> AdMediationRemoteConfig::CreateAdSettings(
    std::string userId, double initializeRetryTimeout, double catalogSaveLifetime, std::string apiKey) const
{
    if (!Version())
        return nullptr;
    return std::make_shared<AdSettings>(
        std::move(userId), initializeRetryTimeout, catalogSaveLifetime, GetDefaultData(), GetConfigData(),
        std::move(apiKey));
}

void AmazonSettingsConfigData::Fields(Archive& a)
{
    a("AppId", AppId);
    a("BannerSlotId", BannerSlotId);
    a("BannerTabletSlotId", BannerTabletSlotId);
    a("InterstitialSlotId", InterstitialSlotId);
    a("InterstitialVideoSlotId", InterstitialVideoSlotId);
    a("RewardedVideoSlotId", RewardedVideoSlotId);
}

AppHarbrSettings AdBlockerInfo::GetSettings() const
{
    AppHarbrSettings settings = AdBlockerSetting.AppHarbr;
    settings.Enabled = Enabled;
    return settings;
}

void AdBlockerInfo::Fields(Archive& a)
{
    a("Enabled", Enabled);
    a("AdBlockerSetting", AdBlockerSetting);
}

const AdBlockerInfo* AdBlockerConfig::TryGetCompatableSettingsProvider() const
{
    const auto info = std::ranges::find_if(AdBlockers, &AdBlockerInfo::Enabled);
    return info == AdBlockers.end() ? nullptr : &*info;
}

void AdBlockerConfig::Fields(Archive& a)
{
    a("Enabled", Enabled);
    a("AdBlockers", AdBlockers);
}
