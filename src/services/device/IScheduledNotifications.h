#pragma once

// The reminders that the system holds for the game.
class IScheduledNotifications
{
public:
    virtual ~IScheduledNotifications() = default;
    virtual void CancelAllScheduledNotifications() = 0;
};
