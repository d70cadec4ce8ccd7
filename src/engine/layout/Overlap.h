#pragma once

#include "base/geometry/Geometry.h"

#include <optional>

class Node;

// The area of the screen that both nodes cover; no value if they are apart or only touch. The nodes must not be
// rotated.
std::optional<Rect> WorldSpaceOverlaps(const Node& a, const Node& b);
