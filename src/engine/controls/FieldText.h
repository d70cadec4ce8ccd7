#pragma once

#include "engine/drawing/text/Label.h"

// The text of an input field with its cursor and selection. Places count letters: 0 is before the first one. A text
// that is too long is scrolled, so that the cursor is always visible.
class FieldText : public Label
{
public:
    explicit FieldText(Color selection = {}) : _selection(selection) {}

    // The selection lies between anchor and cursor. Call this after each change of the text or its area.
    void SetCursor(size_t anchor, size_t cursor, bool isVisible);

    // The place nearest to a point of the screen.
    size_t FindPlace(Vec2 worldPoint) { return FindNearest(GetNode().WorldToLocal(worldPoint) - _scroll); }
    // The place that lies in this direction, by the height of a line. Far to the side is the end of the same line.
    size_t FindPlace(size_t from, Vec2 lines);

    void Draw(Canvas& canvas) override;

private:
    float LineHeight() const { return Style().Size * Style().LineSpacing; }
    Vec2 PointOf(size_t place);
    size_t FindNearest(Vec2 point);

    Color _selection;
    size_t _anchor = 0;
    size_t _cursor = 0;
    bool _isCursorVisible = false;
    Vec2 _scroll;
};
