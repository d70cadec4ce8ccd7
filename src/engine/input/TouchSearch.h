#pragma once

#include "engine/input/InputController.h"
#include "engine/nodes/Scene.h"

#include <string>

// Finds what a finger meets, in the order in which things are drawn.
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

// Why a tap on the node would not reach it, as a sentence for people; empty when it would.
std::string WhyUntouchable(Node& node, const InputController& lock);
}
