#include "engine/layout/Overlap.h"

#include "engine/nodes/Node.h"

namespace
{
Rect WorldArea(const Node& node)
{
    const Rect area = node.Area();
    const Transform toWorld = node.ToWorld();
    const Vec2 from = toWorld * Vec2{area.X, area.Y};
    const Vec2 size = toWorld * Vec2{area.Right(), area.Top()} - from;
    return {from.X, from.Y, size.X, size.Y};
}
}

std::optional<Rect> WorldSpaceOverlaps(const Node& a, const Node& b)
{
    const Rect first = WorldArea(a);
    const Rect second = WorldArea(b);
    const bool isApart =
        first.X >= second.Right() || second.X >= first.Right() || first.Y >= second.Top() || second.Y >= first.Top();
    return isApart ? std::nullopt : std::optional(first.Intersect(second));
}
