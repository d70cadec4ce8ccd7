#include "engine/drawing/shapes/ArcView.h"

#include "engine/drawing/Canvas.h"

void ArcView::Draw(Canvas& canvas)
{
    const Color color = GetColor();
    const Vec2 middle = GetNode().Area().Center();
    for (const Segment& segment : _segments)
    {
        const Color tint = segment.Tint;
        canvas.DrawArc(
            middle, _radius, segment.From, segment.To, _width,
            {tint.R * color.R, tint.G * color.G, tint.B * color.B, tint.A * color.A}, _ends);
    }
}
