#include "bi/properties/InstallationProperties.h"

#include "base/random/Guid.h"
#include "base/text/Format.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "bi/BiSettings.h"
#include "bi/data/BiSavedKeys.h"
#include "bi/data/IDataContainer.h"
#include "services/device/DeviceInfo.h"

namespace Bi
{
namespace
{
Json DescribeDevice(const Device& device)
{
    Json info = Json::Object();
    info.Set("device_model", device.Model);
    info.Set("gpu", device.GraphicsName);
    info.Set("cpu_type", device.ProcessorType);
    info.Set("system_memory_size", device.SystemMemorySize);
    info.Set("graphics_memory_size", device.GraphicsMemorySize);
    info.Set("os_version", DeviceInfo(device).GetDeviceOsVersion());
    info.Set("resolution", Format("{0}x{1}", device.ScreenWidth, device.ScreenHeight));
    return info;
}
}

SavedProperty::SavedProperty(std::string key, IDataContainer& dataContainer, std::string savedKey, Json defaultValue)
    : _key(std::move(key)),
      _data(dataContainer),
      _savedKey(std::move(savedKey)),
      _default(std::move(defaultValue))
{
}

Json SavedProperty::Value()
{
    if (_default.IsBool())
        return _data.GetBool(_savedKey, _default.AsBool());
    if (_default.IsNumber())
        return _data.GetInt(_savedKey, _default.AsInt());
    return _data.GetString(_savedKey, _default.AsText());
}

std::string EventIdProperty::Value()
{
    return NewGuid();
}

InstallVersionProperty::InstallVersionProperty(IDataContainer& dataContainer, const std::string& currentVersion)
    : SavedProperty("install_build_version", dataContainer, BiSavedKeys::InstallBuildVersion, "")
{
    if (!dataContainer.GetString(BiSavedKeys::InstallBuildVersion, "").empty())
        return;
    dataContainer.SetString(BiSavedKeys::InstallBuildVersion, currentVersion);
    dataContainer.Save();
}

InstallNumberProperty::InstallNumberProperty(IDataContainer& dataContainer, int currentNumber)
    : SavedProperty("install_build_number", dataContainer, BiSavedKeys::InstallBuildNumber, 0)
{
    if (dataContainer.GetInt(BiSavedKeys::InstallBuildNumber, 0) != 0)
        return;
    dataContainer.SetInt(BiSavedKeys::InstallBuildNumber, currentNumber);
    dataContainer.Save();
}

DeviceInfoProperty::DeviceInfoProperty(const Device& device) : FixedProperty("device_info", DescribeDevice(device)) {}

int64_t ClientVersionProperty::Value()
{
    if (_version < 0)
    {
        int64_t version = 0;
        for (const std::string& part : Split(BiAnalyticsVersion::Version(_settings), "."))
            version = version * 100 + ParseInt64(part);
        _version = version;
    }
    return _version;
}
}
