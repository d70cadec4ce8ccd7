#pragma once

#include "services/device/Device.h"

enum class ConnectionClass
{
    OFF = -1,
    OTHER = 0,
    WIFI = 1,
    _2G = 2,
    _3G = 3,
    _4G = 4,
    _5G = 5,
    WIRED = 6,
    DISABLED_RADIO = 7,
    LOOPBACK = 8
};

struct ConnectionClassInfo
{
    ConnectionClass Type = ConnectionClass::OTHER;
    // The device's own name for the type, such as "WIFI".
    std::string Name;
    std::vector<std::string> NetworkInterfaces;
};

// Whether the player is online, and how. Every call reads the current state of the device.
class InternetConnectionInfoService : public Object
{
public:
    explicit InternetConnectionInfoService(Device& device) : _device(device) {}

    ConnectionClassInfo GetConnectionClassInfo() const;
    bool IsConnected() const { return _device.IsConnected; }
    bool IsEnabledVPN() const;
    bool IsEnabledAirplaneMode() const { return _device.IsAirplaneMode; }

private:
    Device& _device;
};
