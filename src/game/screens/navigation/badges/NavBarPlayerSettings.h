#pragma once

#include "base/collections/OrderedMap.h"
#include "game/screens/navigation/NavBarMenuElementType.h"
#include "kit/player/Saved.h"

// The news behind a tab. Only the keys matter; the values stored with them are ignored.
using NavBarNotifications = OrderedMap<std::string, Json>;

// Keeps the badges of the tabs for the next start.
class NavBarPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<NavBarNotifications, SaveFormat::Plain> NavBarNotification(NavBarMenuElementType type)
    {
        return {this, "_NavBarNotification_" + EnumName(type)};
    }
};
