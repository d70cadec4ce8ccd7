#pragma once

#include "engine/nodes/Component.h"

// Marks a node with Node::SetCachedAsPicture that never changes and that the next scene builds again: its picture is
// drawn once for both. Only one node of a scene may have it.
class LastingScenery : public Component
{
};
