#pragma once

#include "base/dates/DateTime.h"
#include "bi/frame/LifecycleHandlers.h"
#include "bi/properties/InstallationProperties.h"

// What a record says about clocks, days and sessions.
namespace Bi
{
class ITimeProvider;

// Milliseconds since 1970. No two records have the same, so that the server can tell their order.
class DeviceTimeProperty : public BaseProperty<int64_t>
{
public:
    explicit DeviceTimeProperty(const ITimeProvider& time) : _time(time) {}

    std::string_view Key() const override { return "device_time"; }
    int64_t Value() override;

private:
    const ITimeProvider& _time;
    int64_t _last = 0;
};

// For example "+05:30", "00:00" or "-05:00". The second minus sign in "-03:-30" must stay, because the server has
// always received it like that.
class TimeZoneProperty : public BaseProperty<std::string>
{
public:
    explicit TimeZoneProperty(const ITimeProvider& time) : _time(time) {}

    std::string_view Key() const override { return "time_zone"; }
    std::string Value() override;

private:
    const ITimeProvider& _time;
};

// On how many days of the local calendar the game has run.
class ActiveDayProperty : public SavedProperty
{
public:
    ActiveDayProperty(IDataContainer& dataContainer, const ITimeProvider& time);

    // Counts today unless it was counted already. Called in every frame.
    void CheckDay();

private:
    IDataContainer& _data;
    const ITimeProvider& _time;
    DateTime _lastCountedDay;
};

// The date of the first run, in milliseconds since 1970.
class FirstLaunchDateProperty : public FixedProperty
{
public:
    FirstLaunchDateProperty(IDataContainer& dataContainer, const ITimeProvider& time);
};

// Whole days since the first run.
class DayFromInstallProperty : public BaseProperty<int>
{
public:
    DayFromInstallProperty(IDataContainer& dataContainer, const ITimeProvider& time);

    std::string_view Key() const override { return "day_from_install"; }
    int Value() override;

private:
    const ITimeProvider& _time;
    DateTime _localInstallTime;
};

// Seconds in focus over all sessions.
class PlaytimeSecondsProperty : public BaseProperty<int64_t>,
                                public IPauseHandler,
                                public IResumeHandler,
                                public IQuitHandler
{
public:
    PlaytimeSecondsProperty(const BiSettings& settings, IDataContainer& dataContainer, const ITimeProvider& time);

    std::string_view Key() const override { return "playtime"; }
    int64_t Value() override;

    void OnPause() override;
    void OnResume() override;
    void OnQuit() override { OnPause(); }

private:
    int64_t SessionSeconds() const;
    void FoldSessionIntoTotal();
    void ResetMarks();

    const BiSettings& _settings;
    IDataContainer& _data;
    const ITimeProvider& _time;
    int64_t _sessionMark = 0;
    DateTime _lastFocusTime;
    // A window without the focus keeps running and may still send events, so its time must not be counted.
    bool _isPaused = false;
};

// Counts the sessions. A new one begins with each run, and with each return after a long pause.
class SessionNumberProperty : public SavedProperty, public IPauseHandler, public IResumeHandler, public IQuitHandler
{
public:
    SessionNumberProperty(const BiSettings& settings, IDataContainer& dataContainer, const ITimeProvider& time);

    void OnPause() override;
    void OnResume() override;
    void OnQuit() override { OnPause(); }

private:
    void CountSession();

    const BiSettings& _settings;
    IDataContainer& _data;
    const ITimeProvider& _time;
    DateTime _lastFocusTime;
};
}
