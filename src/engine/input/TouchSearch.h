#pragma once

#include "engine/input/InputController.h"
#include "engine/nodes/Scene.h"

#include <string>

// Finds what a finger touches, with the frontmost nodes first.
namespace TouchSearch
{
// The topmost touch target at a place of the world, or null.
Node* FindTarget(Scene& scene, Vec2 point);

// The node itself or the nearest one above with a component of this kind.
template <class Handler>
Node* FindHandler(Node* node)
{
    while (node && !node->Find<Handler>())
        node = node->Parent();
    return node;
}

// Explains in a sentence why a tap on the node would not reach it. Empty if it would.
std::string WhyUntouchable(Node& node, const InputController& lock);
}
