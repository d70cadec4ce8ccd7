#pragma once

#include "kit/config/documents/JsonConfig.h"

class AnalyticsPlayerSettings;

// When a format that comes unasked may come. Times are seconds.
struct AdPlacementIntervals
{
    // The total level; 0 or less means always.
    float FirstShowLevel = 0;
    // After the start of the very first run.
    float FirstShowDelaySec = 0;
    float CooldownIntervalSec = 0;
    float CooldownAfterRewardedSec = 0;

    void Fields(Archive& a);
};

struct AdvertisingConfig
{
    // A video that was open for so long pays, whatever the service says; 0 switches that off.
    float IntervalAfterRewardedGiveRewardSec = 0;
    bool NeedShowInterInsteadOfRewarded = false;
    // Video buttons turn grey while there is no video.
    bool AllowRewadedButtonInactiveState = false;
    AdPlacementIntervals InterstitialIntervals;
    AdPlacementIntervals BanerIntervals;
    // For players whom a certain advertisement has brought. An entry replaces the whole record.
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

    // When a video of this run paid last, in seconds of real time since the start: all formats pause after it. The run
    // itself begins with that pause, too.
    double LastRewardedShowTime = 0;

private:
    const AdvertisingRemoteConfig& _config;
    const AnalyticsPlayerSettings& _settings;
};
