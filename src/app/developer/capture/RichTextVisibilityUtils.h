#pragma once

#include "base/geometry/Geometry.h"

class Label;

// Whether a player could read a text now, and where.
namespace RichTextVisibilityUtils
{
// The centre of the text: 0, 0 is the lower left corner of the screen, 1, 1 the upper right.
Vec2 GetViewportPosition(const Label& text);
bool IsVisibleOnScreen(const Label& text);
// Whether neither the text nor any node above it is faded, shrunk to nothing or on a hidden layer.
bool IsCanvasEnabled(const Label& text);
// Whether the text's centre is on the screen, inside its masks, and not behind anything that takes touches.
bool IsRaycastReachable(const Label& text);
}
