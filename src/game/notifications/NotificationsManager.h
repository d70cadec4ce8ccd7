#pragma once

#include "base/objects/Object.h"
#include "game/notifications/NotificationIntervalType.h"

// Plans the reminders anew from what the player has reached.
class INotificationsManager
{
public:
    virtual ~INotificationsManager() = default;
    virtual void UpdateScheduleAll() = 0;
    virtual void UpdateSchedule(const std::vector<NotificationIntervalType>& intervals) = 0;
};

class NotificationsManager : public Object, public INotificationsManager
{
public:
    void UpdateScheduleAll() override {}
    void UpdateSchedule(const std::vector<NotificationIntervalType>&) override {}
};
