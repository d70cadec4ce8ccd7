#pragma once

#include "kit/config/documents/JsonConfig.h"

// The shop through which purchases go.
ENUM(IapSystemType, None = 0, StoreIap = 1, Xsolla = 2)

struct IAPSystemConfig
{
    IapSystemType IapSystem = IapSystemType::None;

    void Fields(Archive& a) { a("iap_system", IapSystem); }
};

// The shop for everybody, and those of countries that have another one.
struct IAPMainConfig
{
    IAPSystemConfig DefaultSettings;
    OrderedMap<std::string, IAPSystemConfig> GeoUniqueSettings;

    void Fields(Archive& a)
    {
        a("default_settings", DefaultSettings);
        a("geo_unique_settings", GeoUniqueSettings);
    }
};

class IAPMainRemoteConfig : public JsonConfig<IAPMainConfig>
{
public:
    IAPMainRemoteConfig() : JsonConfig("iap_main_config") {}
};
