#pragma once

#include "base/objects/Object.h"

class BaseDialogController;

// Opens what the notification promised with which the player has started the game.
class NotificationAppLaunchHandler : public Object
{
public:
    // The open dialog, or null.
    BaseDialogController* GetOpenAppByNotificationDialog() { return nullptr; }
};
