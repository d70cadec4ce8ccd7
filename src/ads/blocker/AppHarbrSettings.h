#pragma once

#include "services/ads/AdBlockerSdk.h"

class AdSettings;
class Archive;

struct AppHarbrBannerLocation
{
    float PositionX = -1;
    float PositionY = -1;
    std::optional<std::string> BannerPosition;

    void Fields(Archive& a);
};

struct AppHarbrDebugInfo
{
    bool IsDebug = false;
    std::vector<std::string> BlockDomains;

    void Fields(Archive& a);
};

// What the configuration says about the ad blocker.
struct AppHarbrSettings
{
    bool Enabled = false;
    // Counted in game time.
    int InitializationTimeoutSec = 0;
    std::string AndroidKey;
    std::string IOSKey;
    // The formats to watch: "banner", "inter" or "interstitial", "reward" or "rewarded", in any case.
    std::vector<std::string> EnabledAdTypes;
    std::optional<AppHarbrBannerLocation> BannerLocation;
    std::optional<AppHarbrDebugInfo> DebugInfo;

    void Fields(Archive& a);
};

namespace ConfigurationCreator
{
// What the blocker's service is started with: all ad units of the formats to watch.
BlockerConfiguration CreateConfiguration(const AdSettings& adSettings, const AppHarbrSettings& settings);
}
