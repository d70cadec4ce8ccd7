#pragma once

#include "engine/tweens/Tween.h"

// Flies from the current position to a world position. The path bends upwards, or sideways if it leads straight up or
// down. The height of the bend is in world units.
Tween FlyInArc(Component& flying, Vec2 worldPosition, float height, float seconds);
