#pragma once

#include "kit/widgets/panels/Cards.h"

// A row of the activities: a picture at the left, beside it a line of text over a button.
namespace ActivityRow
{
constexpr Vec2 Size{840, 264};

inline Place PicturePlace()
{
    return Place::Left({240, 132}, 16, 4);
}

inline Place ButtonPlace()
{
    return Place::BottomRight({528, 104}, 40, 40);
}

inline Node& Add(Node& parent, const Place& place, Phrase text)
{
    Node& node = AddCard(parent, place).GetNode();
    AddLabel(node, Place::TopRight({560, 72}, 24, 28), Style::RowLabel, std::move(text));
    return node;
}
}
