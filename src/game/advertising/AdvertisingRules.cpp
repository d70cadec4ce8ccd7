#include "game/advertising/AdvertisingRules.h"

#include "game/analytics/AnalyticsPlayerSettings.h"

void AdPlacementIntervals::Fields(Archive& a)
{
    a("FirstShowLevel", FirstShowLevel);
    a("FirstShowDelaySec", FirstShowDelaySec);
    a("CooldownIntervalSec", CooldownIntervalSec);
    a("CooldownAfterRewardedSec", CooldownAfterRewardedSec);
}

void AdvertisingConfig::Fields(Archive& a)
{
    a("IntervalAfterRewardedGiveRewardSec", IntervalAfterRewardedGiveRewardSec);
    a("NeedShowInterInsteadOfRewarded", NeedShowInterInsteadOfRewarded);
    a("AllowRewadedButtonInactiveState", AllowRewadedButtonInactiveState);
    a("InterstitialIntervals", InterstitialIntervals);
    a("BanerIntervals", BanerIntervals);
    a("MediaSource", MediaSource);
}

const AdvertisingConfig& AdvertisingConfig::GetByMediaSource(const std::string& mediaSource) const
{
    const AdvertisingConfig* entry = MediaSource.Find(mediaSource);
    return entry ? *entry : *this;
}

AdvertisingRules::AdvertisingRules(const AdvertisingRemoteConfig& config, const AnalyticsPlayerSettings& settings)
    : _config(config),
      _settings(settings)
{
}

const AdvertisingConfig& AdvertisingRules::Current() const
{
    return _config.GetConfigData().GetByMediaSource(_settings.MediaSource);
}
