#pragma once

#include "services/alarms/SessionBus.h"

#include <filesystem>
#include <optional>

// The two units with which the user's service manager starts "tessarine-remind" every quarter of an hour.
class ReminderTimer
{
public:
    // Without a service manager it writes nothing.
    ReminderTimer(SessionBus& bus, std::filesystem::path program) : _bus(bus), _program(std::move(program)) {}

    // Installs or removes the units.
    void Set(bool isWanted);

private:
    void Install();
    void Remove();
    std::string ServiceText() const;

    SessionBus& _bus;
    const std::filesystem::path _program;
    std::optional<bool> _isSet;
};
