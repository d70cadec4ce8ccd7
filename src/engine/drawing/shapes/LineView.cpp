#include "engine/drawing/shapes/LineView.h"

#include "engine/drawing/Canvas.h"

void LineView::SetWorldPoints(std::vector<Vec2> points)
{
    const Transform toNode = GetNode().ToWorld().Inverse();
    for (Vec2& point : points)
        point = toNode * point;
    SetPoints(std::move(points));
}

void LineView::SetPattern(std::string picture, int count)
{
    Set(_pattern, std::move(picture));
    Set(_patternCount, count);
}

void LineView::Draw(Canvas& canvas)
{
    if (_points.empty())
        return;
    if (_pattern.empty())
        // The graphic's opacity applies to both ends of the line, also during a fade.
        canvas.DrawLine(_points, _width, GetColor(), _endColor.WithAlpha(_endColor.A * Alpha()));
    else
        DrawPattern(canvas);
}

void LineView::DrawPattern(Canvas& canvas) const
{
    const Picture& picture = _pictures->Get(_pattern);
    float total = 0;
    for (size_t i = 1; i < _points.size(); ++i)
        total += (_points[i] - _points[i - 1]).Length();
    const float step = total / float(std::max(1, _patternCount));
    const float length = std::min(step, _width * picture.Size.X / picture.Size.Y);
    float next = step / 2;
    float passed = 0;
    for (size_t i = 1; i < _points.size(); ++i)
    {
        const Vec2 segment = _points[i] - _points[i - 1];
        const float distance = segment.Length();
        const float degrees = std::atan2(segment.Y, segment.X) * 57.29578f;
        for (; distance > 0 && next <= passed + distance; next += step)
        {
            const Vec2 place = _points[i - 1] + segment * ((next - passed) / distance);
            const Canvas::PenScope scope(canvas, Transform::Of(place, degrees, {1, 1}));
            canvas.DrawPicture(picture, {-length / 2, -_width / 2, length, _width}, GetColor());
        }
        passed += distance;
    }
}
