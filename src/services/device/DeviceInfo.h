#pragma once

#include "services/device/Device.h"

// Facts about the device as reports and the support mail write them.
class DeviceInfo
{
public:
    explicit DeviceInfo(const Device& device) : _device(device) {}

    bool IsIos() const { return _device.Platform == "ios"; }
    bool IsAndroid() const { return _device.Platform == "android"; }

    // "1080x1920"
    std::string GetDeviceResolution() const;
    // "Android OS 13 / API-33" gives "13"; empty when it cannot be read.
    std::string GetDeviceOsVersion() const;

private:
    std::string GetAndroidOsVersion() const;
    std::string GetIosOsVersion() const;

    const Device& _device;
};
