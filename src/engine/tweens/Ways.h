#pragma once

#include "engine/tweens/NodeState.h"
#include "engine/tweens/Tween.h"

#include <cstdint>
#include <vector>

// The ways on which things fly, swing and tremble.
namespace Ways
{
// Some arcs to a place; less than one counts as one.
Way Jump(Vec2 to, float height, int arcs);
// Out and back with ever smaller swings. Without vibrato it is one swing.
Way Punch(Vec2 by, int swings, float elasticity);
// Trembles around the start; the seed decides how.
Way Shake(Vec2 strength, int moves, const Tween::ShakeOptions& options, uint32_t seed);
// Through the points at a constant speed.
Way Path(std::vector<Vec2> points, PathKind kind);
}
