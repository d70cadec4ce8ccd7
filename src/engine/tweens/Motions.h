#pragma once

#include "engine/tweens/NodeState.h"
#include "engine/tweens/Tween.h"

#include <cstdint>
#include <vector>

// How things fly, swing and tremble.
namespace Motions
{
// Reaches the place in this many arcs, but at least one.
MotionFunction Jump(Vec2 to, float height, int arcs);
// Swings out and back, less each time. There is always at least one swing.
MotionFunction Punch(Vec2 by, int swings, float elasticity);
// Shakes around the start. The seed decides the directions.
MotionFunction Shake(Vec2 strength, int moves, const Tween::ShakeOptions& options, uint32_t seed);
// Through the points at a constant speed.
MotionFunction Path(std::vector<Vec2> points, PathKind kind);
}
