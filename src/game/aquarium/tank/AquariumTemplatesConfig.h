#pragma once

#include "base/geometry/Geometry.h"
#include "engine/drawing/pictures/Picture.h"
#include "game/aquarium/AquariumId.h"
#include "game/screens/scenery/SceneryPart.h"
#include "kit/widgets/progress/Bars.h"

#include <span>

// Where something that can be bought lives in its aquarium, on a screen of 1080 × 1920 with y down.
struct AquariumObjectTemplate
{
    const char* ItemId;
    const char* Picture;
    Vec2 Size;
    // A thing stands here; an animal swims anywhere within.
    Rect Box;
    // Units a second; 0 for things.
    float Speed = 0;
};

// What an aquarium looks like.
struct AquariumTemplate
{
    AquariumId Id;
    // Its sign among the others.
    const char* Icon;
    // What is there from the beginning.
    std::span<const SceneryPart> Ground;
    // Back to front.
    std::span<const AquariumObjectTemplate> Objects;
};

namespace AquariumTemplatesConfig
{
// What the sign of an aquarium can stand on.
constexpr const char* BackgroundIcon = "map/bubble";

// An aquarium that nobody has drawn is an error.
const AquariumTemplate& Get(AquariumId id);
}
