#include "services/device/InternetConnectionInfoService.h"

#include <algorithm>
#include <string_view>
#include <utility>

namespace
{
constexpr std::pair<std::string_view, ConnectionClass> ConnectionClassesMap[] = {
    {"-", ConnectionClass::OFF},
    {"WIFI", ConnectionClass::WIFI},
    {"WIRED", ConnectionClass::WIRED},
    {"TYPE_ETHERNET", ConnectionClass::WIRED},
    {"2G", ConnectionClass::_2G},
    {"3G", ConnectionClass::_3G},
    {"4G", ConnectionClass::_4G},
    {"5G", ConnectionClass::_5G},
    {"DISABLED_RADIO", ConnectionClass::DISABLED_RADIO},
    {"LOOPBACK", ConnectionClass::LOOPBACK}};
}

ConnectionClassInfo InternetConnectionInfoService::GetConnectionClassInfo() const
{
    ConnectionClassInfo info{ConnectionClass::OTHER, _device.NetworkClass, _device.NetworkInterfaces};
    for (const auto& [name, type] : ConnectionClassesMap)
        if (name == info.Name)
            info.Type = type;
    return info;
}

bool InternetConnectionInfoService::IsEnabledVPN() const
{
    const auto& names = _device.NetworkInterfaces;
    return std::find(names.begin(), names.end(), "tun0") != names.end();
}
