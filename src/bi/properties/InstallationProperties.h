#pragma once

#include "bi/record/IProperty.h"

class Device;

// What a record says about the game, its installation and the device.
namespace Bi
{
class BiSettings;
class IDataContainer;

// A value that does not change during a run.
class FixedProperty : public BaseProperty<Json>
{
public:
    FixedProperty(std::string key, Json value) : _key(std::move(key)), _value(std::move(value)) {}

    std::string_view Key() const override { return _key; }
    Json Value() override { return _value; }

private:
    std::string _key;
    Json _value;
};

// A value of the client's saved data, read again for every record. Its type is that of the default value.
class SavedProperty : public BaseProperty<Json>
{
public:
    SavedProperty(std::string key, IDataContainer& dataContainer, std::string savedKey, Json defaultValue);

    std::string_view Key() const override { return _key; }
    Json Value() override;

private:
    std::string _key;
    IDataContainer& _data;
    std::string _savedKey;
    Json _default;
};

class EventIdProperty : public BaseProperty<std::string>
{
public:
    std::string_view Key() const override { return "event_id"; }
    std::string Value() override;
};

// The version of the game at its first run.
class InstallVersionProperty : public SavedProperty
{
public:
    InstallVersionProperty(IDataContainer& dataContainer, const std::string& currentVersion);
};

// The version code of the game at its first run.
class InstallNumberProperty : public SavedProperty
{
public:
    InstallNumberProperty(IDataContainer& dataContainer, int currentNumber);
};

class DeviceInfoProperty : public FixedProperty
{
public:
    explicit DeviceInfoProperty(const Device& device);
};

// The library's version as a number: 1.2.3 is 10203.
class ClientVersionProperty : public BaseProperty<int64_t>
{
public:
    explicit ClientVersionProperty(const BiSettings& settings) : _settings(settings) {}

    std::string_view Key() const override { return "client_version"; }
    int64_t Value() override;

private:
    const BiSettings& _settings;
    int64_t _version = -1;
};
}
