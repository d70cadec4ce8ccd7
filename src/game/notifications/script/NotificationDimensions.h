#pragma once

#include "game/levels/selection/LuaDimensionProvider.h"

class Container;

// A fact about the player that the script of the reminders can read.
class ILuaNotificationDimension : public ILuaDimension
{
};

void InstallNotificationDimensions(Container& scene);
