#include "engine/drawing/shapes/TrailView.h"

#include "engine/drawing/Canvas.h"

void TrailView::Clear()
{
    _marks.clear();
    GetNode().MarkChanged();
}

void TrailView::OnUpdate(float seconds)
{
    if (_marks.empty())
        return;
    for (Mark& mark : _marks)
        mark.Age += seconds;
    while (!_marks.empty() && _marks.front().Age >= _seconds)
        _marks.pop_front();
    GetNode().MarkChanged();
}

// The tweens of the frame have moved the node by now.
void TrailView::OnLateUpdate()
{
    const Vec2 place = GetNode().WorldCenter();
    if (_isEmitting && (_marks.empty() || _marks.back().WorldPlace != place))
        _marks.push_back({place});
}

void TrailView::Draw(Canvas& canvas)
{
    if (_marks.size() < 2)
        return;
    const Canvas::PenScope world(canvas, GetNode().ToWorld().Inverse());
    std::vector<Vec2> points;
    for (const Mark& mark : _marks)
        points.push_back(mark.WorldPlace);
    // Lines of one width, each wider and shorter than the one before, make a streak that tapers.
    constexpr size_t lines = 3;
    const Color head = GetColor().WithAlpha(Alpha() * (1 - _marks.back().Age / _seconds) * 0.7f);
    for (size_t i = 0; i < lines; ++i)
    {
        const auto part = std::span(points).subspan((points.size() - 1) * i / (lines + 1));
        canvas.DrawLine(part, _width * float(i + 1) / lines, head.WithAlpha(0), head);
    }
}
