#pragma once

#include "engine/nodes/Place.h"

// Where things are on the reward screen, as boxes on a screen of 1080 × 1920.
namespace RewardScreenLayout
{
// The share of a taller screen's additional height that goes above the chest.
constexpr float ChestAnchorY = 0.5f;
// The middle of the chest, from the upper edge.
constexpr float ChestY = 956;

// For the chest, its title and its goods, which stay together on every screen.
inline Place AtChest(const Rect& box)
{
    return Place::OnScreen(box, {0.5f, ChestAnchorY}, {0.5f, ChestAnchorY});
}

// For the card that offers the bonus.
inline Place BonusCardPlace()
{
    return Place::OnScreen({72, 1180, 936, 216}, {0.5f, 0.75f}, {0.5f, 0.75f});
}

inline Place SubmitButtonPlace()
{
    return Place::OnScreen({200, 1488, 680, 168}, {0.5f, 0.9f}, {0.5f, 0.9f});
}
}
