#pragma once

#include "engine/drawing/Graphic.h"

#include <string>
#include <vector>

class Pictures;

// Draws a line with round ends and joints through points of its node. Without points nothing is drawn.
class LineView : public Graphic
{
public:
    LineView() = default;
    LineView(float width, Color color) : Graphic(color), _endColor(color), _width(width) {}

    const std::vector<Vec2>& Points() const { return _points; }
    void SetPoints(std::vector<Vec2> points) { Set(_points, std::move(points)); }
    // Takes world coordinates, such as those of letters or of the finger.
    void SetWorldPoints(std::vector<Vec2> points);

    float Width() const { return _width; }
    void SetWidth(float width) { Set(_width, width); }
    // The colour runs from the first point to the last.
    void SetColors(Color from, Color to)
    {
        SetColor(from);
        Set(_endColor, to);
    }
    // Shows a picture this many times along the line instead of a colour, as for a dotted path. It is as high as the
    // line is wide.
    void SetPattern(std::string picture, int count);

    void Draw(Canvas& canvas) override;

private:
    void DrawPattern(Canvas& canvas) const;

    std::vector<Vec2> _points;
    Color _endColor;
    float _width = 20;
    std::string _pattern;
    int _patternCount = 0;
    Service<Pictures> _pictures;
};
