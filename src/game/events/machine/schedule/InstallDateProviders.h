#pragma once

#include "base/dates/DateTime.h"
#include "base/objects/Object.h"

class PlayerSettings;

// Provides the date from which the weeks of the schedule are counted.
class IInstallDateProvider
{
public:
    virtual ~IInstallDateProvider() = default;

    virtual DateTime InstallDate() const = 0;
};

class RuntimeInstallDateProvider : public Object, public IInstallDateProvider
{
public:
    explicit RuntimeInstallDateProvider(const PlayerSettings& player) : _player(player) {}

    DateTime InstallDate() const override;

private:
    const PlayerSettings& _player;
};

class TestInstallDateProvider : public Object, public IInstallDateProvider
{
public:
    explicit TestInstallDateProvider(DateTime date) : _date(date) {}

    DateTime InstallDate() const override { return _date; }

private:
    DateTime _date;
};
