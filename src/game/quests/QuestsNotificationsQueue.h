#pragma once

#include "base/objects/Object.h"

// Shows completed quests one after another, but never over the end of a level.
class QuestsNotificationsQueue : public Object
{
public:
    void Suspend() {}
    void Unsuspend() {}
};
