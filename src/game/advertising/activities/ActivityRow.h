#pragma once

#include "kit/widgets/Shapes.h"

// A row of the activities: a picture at the left, beside it a line of text over a button.
namespace ActivityRow
{
constexpr Vec2 Size{840, 264};

inline Place PicturePlace()
{
    return Place::Left({240, 184}, 16);
}

inline Place ButtonPlace()
{
    return Place::BottomRight({528, 104}, 40, 36);
}

inline Node& Add(Node& parent, const Place& place, Phrase text, Color color)
{
    Node& node = AddImage(parent, place, "panels/plain", color).GetNode();
    node.SetName("Row");
    AddLabel(node, Place::TopRight({528, 72}, 40, 32), Style::RowLabel, std::move(text));
    return node;
}
}
