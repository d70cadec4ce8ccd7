#pragma once

#include "base/objects/Object.h"
#include "services/consent/ConsentForm.h"

// Whether the game may send reminders.
class INotificationPermissionRequester
{
public:
    virtual ~INotificationPermissionRequester() = default;
    // Asks the player unless the answer is known.
    virtual Task<> RequestPermission() = 0;
    virtual bool IsNotificationsAllowed() const = 0;
};

class NotificationPermissionRequester : public Object, public INotificationPermissionRequester
{
public:
    explicit NotificationPermissionRequester(INotificationPermission& permission) : _permission(permission) {}

    Task<> RequestPermission() override { _isAllowed = co_await _permission.Request(); }
    bool IsNotificationsAllowed() const override { return _isAllowed; }

private:
    INotificationPermission& _permission;
    bool _isAllowed = false;
};
