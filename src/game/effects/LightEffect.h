#pragma once

#include "engine/nodes/Node.h"

// Two crowns of rays that turn against each other and breathe, behind something precious. They rest while hidden.
Node& AddLightEffect(Node& parent, const Place& place);
