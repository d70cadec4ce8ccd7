#include "game/advertising/AdvertisingRules.h"

#include "kit/player/PlayerSettings.h"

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

AdvertisingRules::AdvertisingRules(const AdvertisingRemoteConfig& config, const PlayerSettings& player)
    : _config(config),
      _player(player)
{
}

const AdvertisingConfig& AdvertisingRules::Current() const
{
    return _config.GetConfigData().GetByMediaSource(_player.MediaSource);
}
