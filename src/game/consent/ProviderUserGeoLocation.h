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

    // The newest answer of the look-up, also one of an earlier start; else the country of the system's locale. It may
    // be empty.
    virtual const ModelUserGeoLocation& UserGeoLocation() const = 0;
    // Looks it up, and answers what counts afterwards.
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
    // As if the look-up had answered so.
    void UpdateGeoLocation(const ModelUserGeoLocation& location);

private:
    const BuildSettings& _build;
    HttpClient& _web;
    ConsentPlayerSettings& _settings;
    ModelUserGeoLocation _location;
};
