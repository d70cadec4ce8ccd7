#include "engine/drawing/shapes/ColorRect.h"

#include "engine/drawing/Canvas.h"

void ColorRect::Draw(Canvas& canvas)
{
    canvas.FillRect(GetNode().Area(), GetColor());
}
