#include "services/device/DeviceInfo.h"

#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"

namespace
{
std::string WithoutSystemName(std::string_view description, std::string_view name)
{
    return Replace(Replace(ToLower(description), " ", ""), name, "");
}
}

std::string DeviceInfo::GetDeviceResolution() const
{
    return Format("{0}x{1}", _device.ScreenWidth, _device.ScreenHeight);
}

std::string DeviceInfo::GetDeviceOsVersion() const
{
    if (IsIos())
        return GetIosOsVersion();
    return IsAndroid() ? GetAndroidOsVersion() : "";
}

std::string DeviceInfo::GetAndroidOsVersion() const
{
    const auto parts = Split(_device.OperatingSystem, "/");
    return parts.size() > 1 ? WithoutSystemName(parts.front(), "androidos") : "";
}

std::string DeviceInfo::GetIosOsVersion() const
{
    return WithoutSystemName(_device.OperatingSystem, "ios");
}
