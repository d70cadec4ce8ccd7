#pragma once

#include "base/objects/Object.h"
#include "services/alarms/Alarms.h"

class Clocks;
class ForeignScreens;
class NotificationsLogger;

// Whether the game may send reminders.
class INotificationPermissionRequester
{
public:
    virtual ~INotificationPermissionRequester() = default;

    // Asks the player unless the answer is known.
    virtual Task<> RequestPermission() = 0;
    virtual bool IsNotificationsAllowed() const = 0;
};

// Asks only once, and only where notifications can be shown. Later the player can change the answer in the settings.
class AndroidNotificationPermissionRequester : public Object, public INotificationPermissionRequester
{
public:
    AndroidNotificationPermissionRequester(
        Alarms& alarms, INotificationPermission& question, const Clocks& clocks, const NotificationsLogger& logger)
        : _alarms(alarms),
          _question(question),
          _clocks(clocks),
          _logger(logger)
    {
    }

    Task<> RequestPermission() override;
    bool IsNotificationsAllowed() const override { return _isRequested && _alarms.IsAllowed() == true; }

private:
    Alarms& _alarms;
    INotificationPermission& _question;
    const Clocks& _clocks;
    const NotificationsLogger& _logger;
    bool _isRequested = false;
};

// For builds without reminders.
class DummyNotificationPermissionRequester : public Object, public INotificationPermissionRequester
{
public:
    explicit DummyNotificationPermissionRequester(const NotificationsLogger& logger) : _logger(logger) {}

    Task<> RequestPermission() override;
    bool IsNotificationsAllowed() const override { return true; }

private:
    const NotificationsLogger& _logger;
};

// The question itself. The back key is a no.
class NotificationPermissionForm : public Object, public INotificationPermission
{
public:
    explicit NotificationPermissionForm(ForeignScreens& screens) : _screens(screens) {}

    Task<bool> Request() override;

private:
    ForeignScreens& _screens;
};
