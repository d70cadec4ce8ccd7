#pragma once

#include "base/geometry/Geometry.h"
#include "engine/drawing/pictures/Picture.h"
#include "game/aquarium/AquariumId.h"
#include "game/screens/scenery/SceneryPart.h"
#include "kit/widgets/progress/Bars.h"

#include <span>

// What can be bought for an aquarium: how it looks, and where it lives on a screen of 1080 × 1920 with y down.
struct AquariumObjectTemplate
{
    const char* ItemId;
    const char* Picture;
    Vec2 Size;
    // A thing fills this box; an animal swims anywhere within it.
    Rect Box;
    // Units a second; 0 for things.
    float Speed = 0;
};

// What an aquarium looks like.
struct AquariumTemplate
{
    AquariumId Id;
    // The picture that represents the aquarium on other screens.
    const char* Icon;
    // The scenery that is there before anything is bought.
    std::span<const SceneryPart> Scenery;
    // Back to front.
    std::span<const AquariumObjectTemplate> Objects;
};

namespace AquariumTemplatesConfig
{
// A background for an aquarium's icon.
constexpr const char* BackgroundIcon = "map/bubble";

// Throws if the aquarium has not been drawn yet.
const AquariumTemplate& Get(AquariumId id);
}
