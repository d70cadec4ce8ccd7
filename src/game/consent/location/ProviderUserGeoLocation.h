#pragma once

#include "game/consent/location/ServiceLoadLocation.h"

class BuildSettings;
class Device;
class IStorageUserGeoLocation;

class IProviderUserGeoLocation
{
public:
    virtual ~IProviderUserGeoLocation() = default;

    // The newest answer of the look-up, also one of an earlier start; else the default. It may be empty.
    virtual const ModelUserGeoLocation& UserGeoLocation() const = 0;
    // Looks it up, and answers what counts afterwards.
    virtual Task<ModelUserGeoLocation> LoadUserLocationRemote() = 0;
};

class ProviderUserGeoLocation : public Object, public IProviderUserGeoLocation
{
public:
    ProviderUserGeoLocation(
        ConfigUserGeoLocation config, ServiceLoadLocation& loader, IStorageUserGeoLocation& storage);

    const ModelUserGeoLocation& UserGeoLocation() const override { return _location; }
    Task<ModelUserGeoLocation> LoadUserLocationRemote() override;
    // As if the look-up had answered so.
    void UpdateGeoLocation(const ModelUserGeoLocation& location);

private:
    const ConfigUserGeoLocation _configUserGeoLocation;
    ServiceLoadLocation& _serviceLoadLocation;
    IStorageUserGeoLocation& _storageState;
    ModelUserGeoLocation _location;
};

// The game's own: address and time limit are build settings, and the default is the country of the system's locale.
class MyProviderUserGeoLocation : public Object, public IProviderUserGeoLocation
{
public:
    MyProviderUserGeoLocation(
        const BuildSettings& settings, const Device& device, HttpClient& web, IStorageUserGeoLocation& storage);

    const ModelUserGeoLocation& UserGeoLocation() const override { return _inner.UserGeoLocation(); }
    Task<ModelUserGeoLocation> LoadUserLocationRemote() override { return _inner.LoadUserLocationRemote(); }

private:
    ServiceLoadWebRequest _request;
    ServiceLoadLocation _loader;
    ProviderUserGeoLocation _inner;
};
