#pragma once

#include "ads/bidding/AmazonConfiguration.h"
#include "ads/blocker/AppHarbrSettings.h"
#include "ads/configuration/AdSettings.h"
#include "kit/config/documents/JsonConfig.h"

// Configuration documents that are read only once, when the advertisements start.

// How long the start of the advertisements waits for newer settings.
struct AdvertisingInitTimeoutConfig
{
    int TimeOutSec = 0;

    void Fields(Archive& a) { a("TimeOutSec", TimeOutSec); }
};

class AdvertisingInitTimeoutRemoteConfig : public JsonConfig<AdvertisingInitTimeoutConfig>
{
public:
    AdvertisingInitTimeoutRemoteConfig() : JsonConfig("advertising_init_timeout") {}
};

// Which ad units there are, and how they are loaded and shown.
class AdMediationRemoteConfig : public JsonConfig<AdConfiguration>
{
public:
    AdMediationRemoteConfig() : JsonConfig("ad_mediation_config") { KeepDefault(); }

    // Null while no document has been read. Times are in seconds.
    std::shared_ptr<AdSettings> CreateAdSettings(
        std::string userId, double initializeRetryTimeout, double catalogSaveLifetime, std::string apiKey) const;
};

// Settings of the header-bidding network, which is used only if AppId is set.
struct AmazonSettingsConfigData : AmazonConfiguration
{
    void Fields(Archive& a);
};

class AmazonSettingsRemoteConfig : public JsonConfig<AmazonSettingsConfigData>
{
public:
    AmazonSettingsRemoteConfig() : JsonConfig("amazon_settings") {}

    AmazonConfiguration CreateAmazonConfiguration() const { return GetConfigData(); }
};

struct AdBlockerSetting
{
    AppHarbrSettings AppHarbr;

    void Fields(Archive& a) { a("AppHarbr", AppHarbr); }
};

struct AdBlockerInfo
{
    bool Enabled = false;
    ::AdBlockerSetting AdBlockerSetting;

    // The blocker's settings, with Enabled taken from this entry.
    AppHarbrSettings GetSettings() const;
    void Fields(Archive& a);
};

struct AdBlockerConfig
{
    bool Enabled = false;
    std::vector<AdBlockerInfo> AdBlockers;

    // The first one that is enabled, or null.
    const AdBlockerInfo* TryGetCompatableSettingsProvider() const;
    void Fields(Archive& a);
};

class AdBlockerRemoteConfig : public JsonConfig<AdBlockerConfig>
{
public:
    AdBlockerRemoteConfig() : JsonConfig("kvh_ad_blocker_settings") {}
};
