#pragma once

#include "engine/nodes/Place.h"

// Where things are on the reward screen, as boxes on a screen of 1080 × 1920.
namespace RewardScreenLines
{
// The share of a taller screen's additional height that goes above the chest.
constexpr float ChestLine = 0.5f;
// The middle of the chest, from the upper edge.
constexpr float ChestY = 956;

// For the chest, its title and its goods, which stay together on every screen.
inline Place AtChest(const Rect& box)
{
    return Place::OnScreen(box, {0.5f, ChestLine}, {0.5f, ChestLine});
}

// For the card that offers the bonus.
inline Place OfCard()
{
    return Place::OnScreen({72, 1180, 936, 216}, {0.5f, 0.75f}, {0.5f, 0.75f});
}

inline Place OfButton()
{
    return Place::OnScreen({200, 1488, 680, 168}, {0.5f, 0.9f}, {0.5f, 0.9f});
}
}
