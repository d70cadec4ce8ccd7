#pragma once

#include "base/tasks/Task.h"
#include "game/consent/ConsentPlayerSettings.h"

class BuildSettings;
class Device;
class HttpClient;

class IProviderUserGeoLocation
{
public:
    virtual ~IProviderUserGeoLocation() = default;

    // The latest result of the location look-up, possibly from an earlier start. If there is none, the country of the
    // system's locale, which may be empty.
    virtual const ModelUserGeoLocation& UserGeoLocation() const = 0;
    // Looks up the location on the web. If that fails, the result is the location known so far.
    virtual Task<ModelUserGeoLocation> LoadUserLocationRemote() = 0;
};

// Address and time limit of the look-up are build settings.
class ProviderUserGeoLocation : public Object, public IProviderUserGeoLocation
{
public:
    ProviderUserGeoLocation(
        const BuildSettings& build, const Device& device, HttpClient& web, ConsentPlayerSettings& settings);

    const ModelUserGeoLocation& UserGeoLocation() const override { return _location; }
    Task<ModelUserGeoLocation> LoadUserLocationRemote() override;
    // Uses and saves this location as if the look-up had found it.
    void UpdateGeoLocation(const ModelUserGeoLocation& location);

private:
    const BuildSettings& _build;
    HttpClient& _web;
    ConsentPlayerSettings& _settings;
    ModelUserGeoLocation _location;
};
