#pragma once

#include "base/tasks/Task.h"

// Asks for the right to show notifications.
class INotificationPermission
{
public:
    virtual ~INotificationPermission() = default;
    // True when it was granted, now or before.
    virtual Task<bool> Request() = 0;
};
