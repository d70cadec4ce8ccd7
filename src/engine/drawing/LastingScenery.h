#pragma once

#include "engine/nodes/Component.h"

// Marks still scenery that never changes, and that the next scene builds again: its picture is drawn once for both.
// Only one node of a scene may have it.
class LastingScenery : public Component
{
};
