#include "game/screens/navigation/badges/NavBarToggleNotificationBase.h"

NavBarToggleNotificationBase::NavBarToggleNotificationBase(NavBarMenuElementType type, NavBarPlayerSettings& settings)
    : _type(type),
      _settings(settings),
      _notifications(settings.NavBarNotification(type))
{
}

void NavBarToggleNotificationBase::AddNotification(const std::string& key, const std::string& value)
{
    const bool isNew = !_notifications.Contains(key);
    _notifications.Set(key, value);
    if (isNew)
        OnChange();
}

void NavBarToggleNotificationBase::RemoveNotification(const std::string& key)
{
    if (!_notifications.Contains(key))
        return;
    _notifications.Remove(key);
    OnChange();
}

void NavBarToggleNotificationBase::ClearNotifications()
{
    _notifications = {};
    OnChange();
}

void NavBarToggleNotificationBase::OnChange()
{
    if (_notifications.IsEmpty())
        _settings.NavBarNotification(_type).Delete();
    else
        _settings.NavBarNotification(_type) = _notifications;
    OnChanged(Count());
}
