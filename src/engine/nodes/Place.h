#pragma once

#include "base/geometry/Geometry.h"

// The position and size of a node within its parent. Anchors are fractions of the parent (0 to 1), the pivot is a
// fraction of the node. The functions measure distances inwards from the edge in their name.
struct Place
{
    Vec2 AnchorMin{0.5f, 0.5f};
    Vec2 AnchorMax{0.5f, 0.5f};
    Vec2 Pivot{0.5f, 0.5f};
    // From the anchors to the pivot; y up.
    Vec2 Position;
    // The size of the node if both anchors are the same. Otherwise, how much larger it is than the distance between
    // them.
    Vec2 SizeDelta;

    bool operator==(const Place&) const = default;

    static Place Center(Vec2 size, Vec2 offset = {}) { return At({0.5f, 0.5f}, size, offset); }
    static Place Top(Vec2 size, float top = 0, float x = 0) { return At({0.5f, 1}, size, {x, -top}); }
    static Place Bottom(Vec2 size, float bottom = 0, float x = 0) { return At({0.5f, 0}, size, {x, bottom}); }
    static Place Left(Vec2 size, float left = 0, float y = 0) { return At({0, 0.5f}, size, {left, y}); }
    static Place Right(Vec2 size, float right = 0, float y = 0) { return At({1, 0.5f}, size, {-right, y}); }
    static Place TopLeft(Vec2 size, float left = 0, float top = 0) { return At({0, 1}, size, {left, -top}); }
    static Place TopRight(Vec2 size, float right = 0, float top = 0) { return At({1, 1}, size, {-right, -top}); }
    static Place BottomLeft(Vec2 size, float left = 0, float bottom = 0) { return At({0, 0}, size, {left, bottom}); }
    static Place BottomRight(Vec2 size, float right = 0, float bottom = 0)
    {
        return At({1, 0}, size, {-right, bottom});
    }

    // Takes a box as in a drawing: measured from the parent's upper left corner, with y down. The pivot is in the
    // middle.
    static Place Box(float x, float y, float width, float height)
    {
        return {{0, 1}, {0, 1}, {0.5f, 0.5f}, {x + width / 2, -y - height / 2}, {width, height}};
    }

    // The whole parent without these margins.
    static Place Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        return Stretch({0, 0}, {1, 1}, {left, top, right, bottom});
    }

    // Reaches beyond the edges of any screen, wherever on it the parent is.
    static Place WholeScreen() { return Fill(-4000, -4000, -4000, -4000); }

    // Takes a box as in a drawing of the whole screen, 1080 × 1920 with y down. On a larger screen, two corners of the
    // box stay attached to these fractions of it: the upper left one to "from", the lower right one to "to".
    static Place OnScreen(const Rect& box, Vec2 from, Vec2 to)
    {
        const Vec2 screen{1080, 1920};
        const Vec2 middle = box.Center() - (from + to) * 0.5f * screen;
        return {
            {from.X, 1 - to.Y},
            {to.X, 1 - from.Y},
            {0.5f, 0.5f},
            {middle.X, -middle.Y},
            box.Size() - (to - from) * screen};
    }

    // Fills the width of the parent, at its upper or lower edge.
    static Place TopRow(float height, float top = 0, float left = 0, float right = 0)
    {
        return {{0, 1}, {1, 1}, {0.5f, 1}, {(left - right) / 2, -top}, {-left - right, height}};
    }
    static Place BottomRow(float height, float bottom = 0, float left = 0, float right = 0)
    {
        return {{0, 0}, {1, 0}, {0.5f, 0}, {(left - right) / 2, bottom}, {-left - right, height}};
    }

    // Between two points of the parent, without these margins.
    static Place Stretch(Vec2 anchorMin, Vec2 anchorMax, Insets margins = {})
    {
        return {
            anchorMin,
            anchorMax,
            {0.5f, 0.5f},
            {(margins.Left - margins.Right) / 2, (margins.Bottom - margins.Top) / 2},
            {-margins.Left - margins.Right, -margins.Top - margins.Bottom}};
    }

private:
    // Anchor and pivot at the same corner, edge or middle.
    static Place At(Vec2 corner, Vec2 size, Vec2 position) { return {corner, corner, corner, position, size}; }
};
