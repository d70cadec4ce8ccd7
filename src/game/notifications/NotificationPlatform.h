#pragma once

#include "base/events/Callback.h"
#include "base/objects/Object.h"
#include "game/notifications/NotificationIntervalType.h"

struct NotificationViewInfo
{
    std::string Title;
    std::string Message;
    std::optional<std::string> SmallIconId;
    std::optional<std::string> LargeIconId;
};

struct NotificationInfo
{
    std::string NotificationId;
    std::string ConfiguratorId;
    NotificationIntervalType IntervalType = NotificationIntervalType::None;
    // Seconds from now.
    int Interval = 0;
    // Nothing for layouts that make their own texts.
    std::optional<NotificationViewInfo> ViewInfo;
};

// Holds one reminder in each slot and shows it when it is due.
class INotificationPlatform
{
public:
    virtual ~INotificationPlatform() = default;

    // The reminder through which the player opened the game; each is returned only once. keep is called with it before
    // the system forgets it, so that a promised gift cannot get lost.
    virtual std::optional<std::string> TryGetOnClickNotificationId(const Callback<std::string>& keep) = 0;
    virtual void RegisterNotification(const NotificationInfo& info) = 0;
    virtual void ResetNotification(NotificationIntervalType intervalType) = 0;
    // Removes the notifications that are already shown; planned ones remain.
    virtual void HideNotifications() = 0;
};

// For builds without reminders.
class DummyNotification : public Object, public INotificationPlatform
{
public:
    std::optional<std::string> TryGetOnClickNotificationId(const Callback<std::string>&) override
    {
        return std::nullopt;
    }
    void RegisterNotification(const NotificationInfo&) override {}
    void ResetNotification(NotificationIntervalType) override {}
    void HideNotifications() override {}
};
