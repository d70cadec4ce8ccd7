#pragma once

#include "base/events/Event.h"
#include "game/screens/navigation/NavBarMenuElementType.h"

#include <string>

// Knows how much news waits behind a tab.
class INavBarToggleNotificationProvider
{
public:
    // No badge.
    static constexpr int None = -1;

    virtual ~INavBarToggleNotificationProvider() = default;

    virtual NavBarMenuElementType Type() const = 0;
    virtual int Count() const = 0;
    // The new count.
    Event<int> OnChanged;

    virtual void AddNotification(const std::string& key, const std::string& value) = 0;
    virtual void RemoveNotification(const std::string& key) = 0;
    virtual void ClearNotifications() = 0;
};
