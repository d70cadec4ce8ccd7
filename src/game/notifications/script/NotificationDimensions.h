#pragma once

#include "game/levels/selection/LuaDimensionProvider.h"

class Container;

// A fact about the player that the script of the reminders can read.
class ILuaNotificationDimension : public ILuaDimension
{
};

// Binds all of them.
void InstallNotificationDimensions(Container& scene);
