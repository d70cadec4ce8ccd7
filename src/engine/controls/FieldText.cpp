#include "engine/controls/FieldText.h"

#include "base/text/Letters.h"
#include "engine/drawing/Canvas.h"

namespace
{
constexpr float CursorWidth = 4;

// From one end to the other, along one axis.
struct Range
{
    float Start;
    float End;
};

// How far the text must be shifted to show the cursor and to leave no room unused.
float FindScroll(float scroll, Range text, Range cursor, Range view)
{
    if (text.End - text.Start <= view.End - view.Start)
        return 0;
    scroll = std::clamp(scroll, view.End - text.End, view.Start - text.Start);
    return std::min(std::max(scroll, view.Start - cursor.Start), view.End - cursor.End);
}
}

Vec2 FieldText::PointOf(size_t place)
{
    const std::vector<Vec2>& letters = Layout().Letters;
    return letters.empty() ? Vec2{} : letters[std::min(place, letters.size() - 1)];
}

size_t FieldText::FindNearest(Vec2 point)
{
    // First the nearest line, then the nearest letter in it.
    const auto distance = [point](Vec2 letter)
    { return std::pair(std::abs(letter.Y - point.Y), std::abs(letter.X - point.X)); };
    const std::vector<Vec2>& letters = Layout().Letters;
    return FindSymbolEnd(Text(), size_t(std::ranges::min_element(letters, {}, distance) - letters.begin()));
}

Vec2 FieldText::Scroll()
{
    const Rect view = GetNode().Area();
    const Rect text = Layout().Area;
    const Vec2 cursor = PointOf(_isCursorVisible ? _cursor : 0);
    const float half = LineHeight() / 2;
    _scroll.X = FindScroll(_scroll.X, {text.X, text.Right()}, {cursor.X, cursor.X}, {view.X, view.Right()});
    _scroll.Y = FindScroll(_scroll.Y, {text.Y, text.Top()}, {cursor.Y - half, cursor.Y + half}, {view.Y, view.Top()});
    return _scroll;
}

void FieldText::Draw(Canvas& canvas)
{
    const Rect area = GetNode().Area();
    const Vec2 scroll = Scroll();
    const Canvas::PenScope scope(canvas, {.Origin = scroll});
    canvas.Clip({area.X - scroll.X - CursorWidth, area.Y - scroll.Y, area.Width + 2 * CursorWidth, area.Height});
    if (!_isCursorVisible)
        return Label::Draw(canvas);

    const float height = LineHeight();
    const auto fill = [&](Vec2 start, float width, Color color)
    { canvas.FillRect({start.X, start.Y - height / 2, width, height}, color); };
    const auto [first, last] = Selection();
    for (size_t i = first; i < last; ++i)
        if (const Vec2 start = PointOf(i), end = PointOf(i + 1); start.Y == end.Y)
            fill(start, end.X - start.X, _selectionColor);
    Label::Draw(canvas);
    // Blanks at the end of a wrapped line may stand outside.
    const Vec2 cursor = PointOf(_cursor);
    fill({std::min(cursor.X, area.Right() - scroll.X) - CursorWidth / 2, cursor.Y}, CursorWidth, GetColor());
}
