#pragma once

#include "engine/tweens/Tween.h"

// Flies from where it is now to a place of the world. The way bends upwards, or sideways when it leads up or down; the
// height is told in world units.
Tween FlyInArc(Component& flying, Vec2 worldPosition, float height, float seconds);
