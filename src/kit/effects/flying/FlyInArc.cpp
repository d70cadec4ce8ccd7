#include "kit/effects/flying/FlyInArc.h"

#include <algorithm>

Tween FlyInArc(Component& flying, Vec2 worldPosition, float height, float seconds)
{
    const Vec2 start = flying.GetNode().WorldPosition();
    const Vec2 offset = worldPosition - start;
    const float length = std::max(1.f, offset.Length());
    const Vec2 across = Vec2{-offset.Y, offset.X} * ((offset.X < 0 ? -1 : 1) * height * WorldUnit / length);
    // With its top alone, the path would turn a corner there.
    const auto at = [&](float part) { return Lerp(start, worldPosition, part) + across * (4 * part * (1 - part)); };
    return Tween::Path(flying, {at(0.25f), at(0.5f), at(0.75f), worldPosition}, seconds, PathKind::Smooth);
}
