#pragma once

#include "game/store/purchases/frameworks/IapSystemType.h"
#include "kit/config/documents/JsonConfig.h"

struct IAPSystemConfig
{
    IapSystemType IapSystem = IapSystemType::None;

    void Fields(Archive& a) { a("iap_system", IapSystem); }
};

// The purchase system for everybody, and the countries that use another one.
struct IAPMainConfig
{
    IAPSystemConfig DefaultSettings;
    // By country code, in lower case.
    OrderedMap<std::string, IAPSystemConfig> GeoUniqueSettings;

    void Fields(Archive& a)
    {
        a("default_settings", DefaultSettings);
        a("geo_unique_settings", GeoUniqueSettings);
    }

    // Only the entry of a country can switch purchases off: None in the default settings means StoreIap.
    IapSystemType SystemFor(std::string country) const
    {
        for (char& letter : country)
            if (letter >= 'A' && letter <= 'Z')
                letter += 'a' - 'A';
        if (const IAPSystemConfig* own = country.empty() ? nullptr : GeoUniqueSettings.Find(country))
            return own->IapSystem;
        return DefaultSettings.IapSystem == IapSystemType::None ? IapSystemType::StoreIap : DefaultSettings.IapSystem;
    }
};

// The purchase system is chosen before anything is fetched, so a change takes effect at the next start.
class IAPMainRemoteConfig : public JsonConfig<IAPMainConfig>
{
public:
    IAPMainRemoteConfig() : JsonConfig("iap_main_config") {}
};
