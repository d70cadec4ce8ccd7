#pragma once

#include "engine/nodes/Place.h"

// Where things stand on the reward screen, as boxes of its drawing.
namespace RewardScreenLines
{
// A taller screen gives that part of its additional height to what lies above the chest.
constexpr float ChestLine = 0.5f;
// The middle of the chest, from the upper edge.
constexpr float ChestY = 956;

// With the chest, its title and its goods.
inline Place AtChest(const Rect& box)
{
    return Place::OnScreen(box, {0.5f, ChestLine}, {0.5f, ChestLine});
}

// The card at the sea's edge.
inline Place OfCard()
{
    return Place::OnScreen({72, 1180, 936, 216}, {0.5f, 0.75f}, {0.5f, 0.75f});
}

inline Place OfButton()
{
    return Place::OnScreen({200, 1488, 680, 168}, {0.5f, 0.9f}, {0.5f, 0.9f});
}
}
