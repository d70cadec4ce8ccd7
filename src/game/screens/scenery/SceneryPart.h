#pragma once

#include "engine/drawing/pictures/Image.h"

#include <span>

// A picture of a scene. Box is its place on a screen of 1080 × 1920, with y pointing down. From and To anchor it to a
// part of a larger screen.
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
    // On a wider screen, copies go on to both sides.
    bool IsRepeated = false;
};

Image& AddSceneryPart(Node& parent, const SceneryPart& part);
void AddSceneryParts(Node& parent, std::span<const SceneryPart> parts);
