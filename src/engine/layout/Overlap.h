#pragma once

#include "base/geometry/Geometry.h"

#include <optional>

class Node;

// What two nodes have in common on the screen; nothing when they lie apart or only touch. They must not be turned.
std::optional<Rect> WorldSpaceOverlaps(const Node& a, const Node& b);
