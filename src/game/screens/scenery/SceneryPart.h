#pragma once

#include "engine/drawing/pictures/Image.h"

#include <span>

// A picture of a scene as its drawing has it: the place on a screen of 1080 × 1920, y down. The anchors say to which
// parts of a larger screen it keeps.
struct SceneryPart
{
    const char* Picture;
    Rect Box;
    Vec2 From;
    Vec2 To;
    float Opacity = 1;
    bool IsMirrored = false;
    // Degrees clockwise.
    float Turn = 0;
};

Image& AddSceneryPart(Node& parent, const SceneryPart& part);
void AddSceneryParts(Node& parent, std::span<const SceneryPart> parts);
