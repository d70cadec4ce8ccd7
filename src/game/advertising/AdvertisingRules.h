#pragma once

#include "kit/config/documents/JsonConfig.h"

class AnalyticsPlayerSettings;

// When an advertisement that the player did not ask for may appear. Times are in seconds.
struct AdPlacementIntervals
{
    // The total level from which on the format appears; 0 or less means from the beginning.
    float FirstShowLevel = 0;
    // Applies only to the player's very first run, and is counted from its start.
    float FirstShowDelaySec = 0;
    float CooldownIntervalSec = 0;
    float CooldownAfterRewardedSec = 0;

    void Fields(Archive& a);
};

struct AdvertisingConfig
{
    // A video that was open for this long earns its reward, whatever the service reports; 0 turns this off.
    float IntervalAfterRewardedGiveRewardSec = 0;
    bool NeedShowInterInsteadOfRewarded = false;
    // Video buttons turn grey while there is no video.
    bool AllowRewadedButtonInactiveState = false;
    AdPlacementIntervals InterstitialIntervals;
    AdPlacementIntervals BanerIntervals;
    // Rules for players who found the game through a certain advertisement. An entry replaces this whole record.
    OrderedMap<std::string, AdvertisingConfig> MediaSource;

    const AdvertisingConfig& GetByMediaSource(const std::string& mediaSource) const;
    void Fields(Archive& a);
};

class AdvertisingRemoteConfig : public JsonConfig<AdvertisingConfig>
{
public:
    AdvertisingRemoteConfig() : JsonConfig("advertising_config") {}
};

// The rules for advertisements as they hold for this player now.
class AdvertisingRules : public Object
{
public:
    AdvertisingRules(const AdvertisingRemoteConfig& config, const AnalyticsPlayerSettings& settings);

    const AdvertisingConfig& Current() const;

    // When the last video of this run paid its reward, in seconds of real time since the start. Banners and
    // interstitials pause after it; because of the initial 0, they also pause at the start of a run.
    double LastRewardedShowTime = 0;

private:
    const AdvertisingRemoteConfig& _config;
    const AnalyticsPlayerSettings& _settings;
};
