#pragma once

#include "base/geometry/Geometry.h"

class Label;

// Whether a player could read a text now, and where.
namespace RichTextVisibilityUtils
{
// Of its middle: 0 to 1 across the screen, from the lower left corner.
Vec2 GetViewportPosition(const Label& text);
bool IsVisibleOnScreen(const Label& text);
// Nothing above it is faded out.
bool IsCanvasEnabled(const Label& text);
// It lies on the screen, inside its masks, and behind nothing that takes a finger.
bool IsRaycastReachable(const Label& text);
}
