#include "services/device/NetworkWatch.h"

#include "engine/frame/Clocks.h"
#include "services/device/Device.h"

#include <ifaddrs.h>
#include <net/if.h>

namespace
{
// Returns true if the system does not say. Requests will show whether that is right.
bool IsAnyNetworkUp()
{
    ifaddrs* list = nullptr;
    if (getifaddrs(&list) != 0)
        return true;
    bool isUp = false;
    for (const ifaddrs* one = list; one; one = one->ifa_next)
    {
        const int family = one->ifa_addr ? one->ifa_addr->sa_family : AF_UNSPEC;
        isUp |= (family == AF_INET || family == AF_INET6) &&
                (one->ifa_flags & (IFF_UP | IFF_RUNNING | IFF_LOOPBACK)) == (IFF_UP | IFF_RUNNING);
    }
    freeifaddrs(list);
    return isUp;
}
}

NetworkWatch::NetworkWatch(Device& device, Clocks& clocks) : _device(device), _clocks(clocks)
{
    NetworkWatch::Tick();
}

void NetworkWatch::Tick()
{
    constexpr double secondsBetweenChecks = 2;
    if (_clocks.RealTime() < _nextCheck)
        return;
    _nextCheck = _clocks.RealTime() + secondsBetweenChecks;
    _device.IsConnected = IsAnyNetworkUp();
    _device.NetworkClass = _device.IsConnected ? "WIFI" : "-";
}
