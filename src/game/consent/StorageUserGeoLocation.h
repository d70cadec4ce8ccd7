#pragma once

#include "base/objects/Object.h"

#include <string>

struct StateUserLocation
{
    // Empty when it is not known.
    std::string Country;
};

// Where the player was last found to be.
class IStorageUserGeoLocation
{
public:
    virtual ~IStorageUserGeoLocation() = default;

    virtual StateUserLocation GetState() const = 0;
};

// Nobody finds that out yet.
class StorageUserGeoLocation : public Object, public IStorageUserGeoLocation
{
public:
    StateUserLocation GetState() const override { return {}; }
};
