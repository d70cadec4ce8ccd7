#pragma once

#include "base/tasks/Task.h"

#include <optional>
#include <string>

// The system's alarms: one in each slot, shown as a notification when it is due.
class IAlarms
{
public:
    virtual ~IAlarms() = default;

    // Due in so many seconds, in place of what the slot has held. The configurator names the layout of the view data.
    virtual void StartAlarm(
        const std::string& notificationId, const std::string& configuratorId, int slot, int interval,
        const std::string& viewDataJson) = 0;
    virtual void ResetAlarm(int slot) = 0;
    // Takes back what is shown; a click that was not asked for yet stays.
    virtual void Hide() = 0;
    // The reminder on which the player has clicked, once.
    virtual std::optional<std::string> TakeClickedId() = 0;

    // Whether the system can show notifications; nothing while that is being found out.
    virtual std::optional<bool> IsAvailable() const = 0;
    // Nothing until the player has answered. Without a yes nothing is shown.
    virtual std::optional<bool> IsAllowed() const = 0;
    virtual void SetAllowed(bool isAllowed) = 0;
};

// Asks the player for the right to show notifications.
class INotificationPermission
{
public:
    virtual ~INotificationPermission() = default;

    virtual Task<bool> Request() = 0;
};
