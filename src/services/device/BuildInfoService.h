#pragma once

#include "services/device/Device.h"

// Facts about the installation that are reported with every start.
class BuildInfoService : public Object
{
public:
    explicit BuildInfoService(Device& device) : _device(device) {}

    int GetVersionCode() const { return _device.VersionCode; }
    std::string GetInstallingPackageName() const { return _device.Installer.empty() ? "undefined" : _device.Installer; }

private:
    Device& _device;
};
