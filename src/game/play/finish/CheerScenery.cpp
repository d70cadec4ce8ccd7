#include "game/play/finish/CheerScenery.h"

#include "game/widgets/Shapes.h"

namespace
{
struct Part
{
    const char* Picture;
    // On a screen of 1080 × 1920, y down; on a larger one the edges keep to these parts of it.
    Rect Box;
    Vec2 From;
    Vec2 To;
    float Turn = 0;
};

constexpr Part Parts[] = {
    {"scenes/sky-cheer", {0, 0, 1080, 1440}, {0, 0}, {1, 1}},
    {"scenes/rays", {-910, -1010, 2900, 2900}, {0.5f, 0}, {0.5f, 0}},
    {"scenes/sun-glow", {20, -80, 1040, 1040}, {0.5f, 0}, {0.5f, 0}},
    {"scenes/sea-cheer", {0, 1370, 1080, 430}, {0, 1}, {1, 1}},
    {"scenes/sand-strip", {0, 1740, 1080, 180}, {0, 1}, {1, 1}},
    {"scenes/find-starfish", {54, 1812, 60, 60}, {0, 1}, {0, 1}, -14},
    {"scenes/find-shell", {961, 1817, 62, 62}, {1, 1}, {1, 1}, 12},
};

// Light on the water.
constexpr Rect Streaks[] = {
    {40, 1432, 130, 8}, {880, 1444, 150, 8}, {24, 1520, 90, 8},
    {950, 1560, 90, 8}, {120, 1700, 110, 8}, {840, 1692, 140, 8},
};
}

Node& AddCheerScenery(Node& parent)
{
    Node& scenery = parent.AddNode("Scenery");
    scenery.SetStill(true);
    for (const Part& part : Parts)
        AddImage(scenery, Place::OnScreen(part.Box, part.From, part.To), part.Picture)
            .GetNode()
            .SetRotation(-part.Turn);
    for (const Rect& streak : Streaks)
    {
        const float side = streak.X < 540 ? 0 : 1;
        AddColor(scenery, Place::OnScreen(streak, {side, 1}, {side, 1}), Colors::White.WithAlpha(0.35f));
    }
    return scenery;
}
