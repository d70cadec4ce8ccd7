#pragma once

#include "engine/drawing/text/Label.h"

// The text of an input field with its cursor and selection. Places count letters: 0 is before the first one. A text
// that is too long is scrolled to the cursor, and shows its beginning while nobody is typing.
class FieldText : public Label
{
public:
    explicit FieldText(Color selection = {}) : _selectionColor(selection) {}

    // What lies between anchor and cursor is selected.
    size_t Anchor() const { return _anchor; }
    size_t Cursor() const { return _cursor; }
    // The two in the order of the text.
    std::pair<size_t, size_t> Selection() const { return std::minmax(_anchor, _cursor); }
    void SetCursor(size_t place) { Select(place, place); }
    void Select(size_t anchor, size_t cursor)
    {
        Set(_anchor, anchor);
        Set(_cursor, cursor);
    }
    // While the player is typing. This also shows the selection.
    void ShowCursor(bool isVisible) { Set(_isCursorVisible, isVisible); }

    // The place nearest to a point of the screen.
    size_t FindPlace(Vec2 worldPoint) { return FindNearest(GetNode().WorldToLocal(worldPoint) - Scroll()); }
    // The place that is so many heights of a line away. Far to the side, this is the end of the same line.
    size_t FindPlace(size_t from, Vec2 lines) { return FindNearest(PointOf(from) + lines * LineHeight()); }

    void Draw(Canvas& canvas) override;

private:
    float LineHeight() const { return Style().Size * Style().LineSpacing; }
    Vec2 PointOf(size_t place);
    size_t FindNearest(Vec2 point);
    // How far the text is shifted. It moves no further than needed.
    Vec2 Scroll();

    Color _selectionColor;
    size_t _anchor = 0;
    size_t _cursor = 0;
    bool _isCursorVisible = false;
    Vec2 _scroll;
};
