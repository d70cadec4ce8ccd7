#include "game/consent/location/ProviderUserGeoLocation.h"

#include "game/consent/location/StorageUserGeoLocation.h"
#include "services/device/BuildSettings.h"
#include "services/device/Device.h"

ProviderUserGeoLocation::ProviderUserGeoLocation(
    ConfigUserGeoLocation config, ServiceLoadLocation& loader, IStorageUserGeoLocation& storage)
    : _configUserGeoLocation(std::move(config)),
      _serviceLoadLocation(loader),
      _storageState(storage),
      _location(_configUserGeoLocation.DefaultUserGeoLocation)
{
    if (const StateUserLocation state = storage.GetState(); !state.IsEmpty())
        _location = {state.Country, state.Region};
}

Task<ModelUserGeoLocation> ProviderUserGeoLocation::LoadUserLocationRemote()
{
    const auto answer = co_await _serviceLoadLocation.LoadUserLocation(_configUserGeoLocation.Request);
    if (answer && !answer->IsEmpty())
        UpdateGeoLocation(*answer);
    co_return _location;
}

void ProviderUserGeoLocation::UpdateGeoLocation(const ModelUserGeoLocation& location)
{
    _location = location;
    _storageState.SetState({location.CountryCode, location.Region});
}

MyProviderUserGeoLocation::MyProviderUserGeoLocation(
    const BuildSettings& settings, const Device& device, HttpClient& web, IStorageUserGeoLocation& storage)
    : _request(web, false),
      _loader(_request),
      _inner({{.CountryCode = device.Region}, {settings.LocationAddress, settings.LocationTimeoutMs}}, _loader, storage)
{
}
