#pragma once

#include "base/tasks/Task.h"

#include <string>

class Device;
class HttpClient;

namespace Bi
{
class IInternalLogger;

struct LocationInfo
{
    static constexpr const char* Unknown = "Unknown";

    // Empty if the server has answered without naming a country.
    std::string Country = Unknown;

    bool IsUnknown() const { return Country == Unknown; }
};

// Asks a server in which country the player is. Its tasks never fail: without an answer the country is "Unknown".
class LocationDeterminer : public Object
{
public:
    LocationDeterminer(HttpClient& web, const Device& device, IInternalLogger& logger)
        : _web(web),
          _device(device),
          _logger(logger)
    {
    }
    // A request that is under way ends here.
    ~LocationDeterminer() override
    {
        Retire();
        _requests.Cancel();
    }

    // Asks only if there has been no answer yet in this run.
    Task<std::string> DetermineUserLocation(std::string url, int timeout);
    Task<std::string> GetUserLocation(std::string url, int timeout);

private:
    HttpClient& _web;
    CancelSource _requests;
    const Device& _device;
    IInternalLogger& _logger;
    LocationInfo _answer;
};
}
