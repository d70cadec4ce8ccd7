#pragma once

#include "kit/config/documents/JsonConfig.h"

// How long the start of the advertisements waits for newer settings.
struct AdvertisingInitTimeoutConfig
{
    int TimeOutSec = 0;

    void Fields(Archive& a) { a("TimeOutSec", TimeOutSec); }
};

class AdvertisingInitTimeoutRemoteConfig : public CachedJsonConfig<AdvertisingInitTimeoutConfig>
{
public:
    AdvertisingInitTimeoutRemoteConfig() : CachedJsonConfig("advertising_init_timeout") {}
};

// What the advertisement networks need to know. Only its version is read yet.
class AdMediationRemoteConfig : public CachedJsonConfig<Json>
{
public:
    AdMediationRemoteConfig() : CachedJsonConfig("ad_mediation_config") { KeepDefault(); }
};

// Nobody reads it yet, but players keep their copy.
class AdBlockerRemoteConfig : public CachedJsonConfig<Json>
{
public:
    AdBlockerRemoteConfig() : CachedJsonConfig("kvh_ad_blocker_settings") {}
};
