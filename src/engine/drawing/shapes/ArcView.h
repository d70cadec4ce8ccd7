#pragma once

#include "engine/drawing/Graphic.h"
#include "engine/drawing/shapes/LineMesh.h"

#include <vector>

// Draws parts of a circle round the middle of its node: progress rings and the path of the packs.
// Angles are degrees clockwise from the top.
class ArcView : public Graphic
{
public:
    struct Segment
    {
        float From = 0;
        float To = 0;
        Color Tint;
        bool operator==(const Segment&) const = default;
    };

    ArcView() = default;
    ArcView(float radius, float width, Color color = {}, LineEnds ends = LineEnds::Round)
        : Graphic(color),
          _radius(radius),
          _width(width),
          _ends(ends)
    {
    }

    void SetWidth(float width) { Set(_width, width); }
    // Drawn in this order.
    void SetSegments(std::vector<Segment> segments) { Set(_segments, std::move(segments)); }
    // A ring in the graphic's colour, filled from 0 to 1.
    void SetFill(float fill) { SetSegments({{0, 360 * std::clamp(fill, 0.f, 1.f), {}}}); }

    void Draw(Canvas& canvas) override;

private:
    std::vector<Segment> _segments;
    float _radius = 100;
    float _width = 20;
    LineEnds _ends = LineEnds::Round;
};
