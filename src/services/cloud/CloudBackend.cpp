#include "services/cloud/CloudBackend.h"

#include "engine/frame/Wait.h"

#include <stdexcept>

Task<int> LocalCloudBackend::CheckAndFixDependencies()
{
    // The check looks at the device only, so it needs no network.
    co_await Wait::NextFrame();
    co_return _server.StartStatus;
}

Task<std::string> LocalCloudBackend::RequestAnalyticsId()
{
    co_await Wait::NextFrame();
    if (_server.Delay > 0)
        co_await Wait::RealSeconds(_server.Delay);
    if (!_server.IsOnline)
        throw std::runtime_error("the cloud cannot be reached");
    co_return _server.AnalyticsId;
}
