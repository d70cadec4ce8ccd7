#pragma once

#include "game/consent/ConsentPlayerSettings.h"

// Where the player was last found to be.
class IStorageUserGeoLocation
{
public:
    virtual ~IStorageUserGeoLocation() = default;

    // Empty before the first look-up.
    virtual StateUserLocation GetState() const = 0;
    virtual void SetState(const StateUserLocation& state) = 0;
};

class StorageUserGeoLocation : public Object, public IStorageUserGeoLocation
{
public:
    explicit StorageUserGeoLocation(ConsentPlayerSettings& settings) : _settings(settings) {}

    StateUserLocation GetState() const override { return _settings.StateUserLocation; }
    void SetState(const StateUserLocation& state) override { _settings.StateUserLocation = state; }

private:
    ConsentPlayerSettings& _settings;
};
