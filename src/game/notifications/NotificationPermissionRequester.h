#pragma once

#include "engine/frame/Wait.h"

class INotificationPermissionRequester
{
public:
    virtual ~INotificationPermissionRequester() = default;
    // Asks the player unless the answer is known; ends in a later frame.
    virtual Task<> RequestPermission() = 0;
    virtual bool IsNotificationsAllowed() const = 0;
};

// Here everybody may show notifications.
class NotificationPermissionRequester : public Object, public INotificationPermissionRequester
{
public:
    Task<> RequestPermission() override { co_await Wait::NextFrame(); }
    bool IsNotificationsAllowed() const override { return true; }
};
