#pragma once

#include "base/json/Archive.h"

#include <string>

// Where the player is, as the look-up answers it. Either part may be empty.
struct ModelUserGeoLocation
{
    // Such as "US".
    std::string CountryCode;
    std::string Region;

    bool IsEmpty() const { return CountryCode.empty() && Region.empty(); }

    void Fields(Archive& a)
    {
        a("country", CountryCode);
        a("region", Region);
    }
};

// The last good answer, as it is saved.
struct StateUserLocation
{
    std::string Country;
    std::string Region;

    bool IsEmpty() const { return Country.empty() && Region.empty(); }

    void Fields(Archive& a)
    {
        a("country", Country);
        a("region", Region);
    }
};

struct ConfigUserGeoRequest
{
    // Without one nothing is asked.
    std::string URLToLookupGeo;
    // -1 waits without limit.
    int TimeoutRequestMs = 0;
};

struct ConfigUserGeoLocation
{
    // Counts until a look-up has succeeded once.
    ModelUserGeoLocation DefaultUserGeoLocation;
    ConfigUserGeoRequest Request;
};
