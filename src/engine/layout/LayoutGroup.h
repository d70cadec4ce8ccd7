#pragma once

#include "engine/nodes/Component.h"

#include <vector>

// Places the shown children of its node. It does so in the layout pass; Scene::Layout(node) does it at once.
class LayoutGroup : public Component
{
protected:
    std::vector<Node*> Items() const;
    // The size that the node asks for, without its share of the free space.
    static Vec2 SizeOf(const Node& item);
    // From the upper left corner of the group, y down.
    static void PlaceItem(Node& item, Vec2 corner, Vec2 size);
};
