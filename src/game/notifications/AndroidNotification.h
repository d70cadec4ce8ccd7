#pragma once

#include "game/notifications/texts/AndroidNotificationConfigurators.h"
#include "services/alarms/Alarms.h"

// Hands reminders to the system's alarms, each with the view data of its layout.
class AndroidNotification : public Object, public INotificationPlatform
{
public:
    AndroidNotification(Alarms& alarms, const AndroidNotificationConfiguratorFactory& configurators)
        : _alarms(alarms),
          _configurators(configurators)
    {
    }

    std::optional<std::string> TryGetOnClickNotificationId(const Callback<std::string>& keep) override
    {
        return _alarms.TakeClickedId(keep);
    }
    void ResetNotification(NotificationIntervalType intervalType) override { _alarms.ResetAlarm(int(intervalType)); }
    void HideNotifications() override { _alarms.Hide(); }

    void RegisterNotification(const NotificationInfo& info) override
    {
        if (const IAndroidNotificationConfigurator* configurator = _configurators.Find(info.ConfiguratorId))
            _alarms.StartAlarm(
                info.NotificationId, info.ConfiguratorId, int(info.IntervalType), info.Interval,
                configurator->GetViewData(info.ViewInfo.value_or(NotificationViewInfo())));
    }

private:
    Alarms& _alarms;
    const AndroidNotificationConfiguratorFactory& _configurators;
};
