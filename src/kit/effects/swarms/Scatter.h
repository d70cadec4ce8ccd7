#pragma once

#include "base/random/Random.h"
#include "engine/nodes/Node.h"

// World positions around a place, each shifted by up to the offset in world units.
inline std::vector<Vec2> Scatter(Vec2 center, Vec2 offset, int count, Random& random)
{
    std::vector<Vec2> positions;
    for (int i = 0; i < count; ++i)
        positions.push_back(
            center + Vec2{random.Range(-offset.X, offset.X), random.Range(-offset.Y, offset.Y)} * WorldUnit);
    return positions;
}

// Random positions around the centre of a node, for items that fly from there to their counter.
inline std::vector<Vec2> ScatterAround(const Node& source, int count, Random& random)
{
    return Scatter(source.WorldCenter(), {0.5f, 0.5f}, count, random);
}
