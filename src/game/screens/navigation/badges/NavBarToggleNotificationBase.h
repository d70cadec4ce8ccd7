#pragma once

#include "game/screens/navigation/badges/INavBarToggleNotificationProvider.h"
#include "game/screens/navigation/badges/NavBarPlayerSettings.h"

// Counts news by their keys and remembers them.
class NavBarToggleNotificationBase : public Object, public INavBarToggleNotificationProvider
{
public:
    NavBarMenuElementType Type() const override { return _type; }
    int Count() const override { return _notifications.IsEmpty() ? None : int(_notifications.Count()); }

    void AddNotification(const std::string& key, const std::string& value) override;
    void RemoveNotification(const std::string& key) override;
    void ClearNotifications() override;

protected:
    NavBarToggleNotificationBase(NavBarMenuElementType type, NavBarPlayerSettings& settings);

private:
    void OnChange();

    const NavBarMenuElementType _type;
    NavBarPlayerSettings& _settings;
    NavBarNotifications _notifications;
};
