#include "kit/effects/flying/FlyInArc.h"

#include <algorithm>

Tween FlyInArc(Component& flying, Vec2 worldPosition, float height, float seconds)
{
    const Vec2 start = flying.GetNode().WorldPosition();
    const Vec2 offset = worldPosition - start;
    const float length = std::max(1.f, offset.Length());
    const Vec2 across = Vec2{-offset.Y, offset.X} * ((offset.X < 0 ? -1 : 1) * height * WorldUnit / length);
    const Vec2 top = (start + worldPosition) * 0.5f + across;
    return Tween::Path(flying, {top, worldPosition}, seconds, PathKind::Smooth);
}
