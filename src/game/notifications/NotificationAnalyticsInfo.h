#pragma once

#include "base/json/Archive.h"
#include "game/notifications/NotificationIntervalType.h"

// A planned reminder, as it is reported when the player opens the game through it.
struct NotificationAnalyticsInfo
{
    std::string NotificationId;
    NotificationIntervalType IntervalType = NotificationIntervalType::None;
    bool IsLockTime = false;
    std::string ScheduledTime;

    void Fields(Archive& a)
    {
        a("notificationId", NotificationId);
        a("intervalType", IntervalType);
        a("isLockTime", IsLockTime);
        a("scheduledTime", ScheduledTime);
    }
};
