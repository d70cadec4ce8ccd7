#pragma once

#include "engine/nodes/Component.h"

#include <array>

class Image;

// The rings that run over the water of the wheel when a letter is touched.
class WaterRings : public Component
{
public:
    static WaterRings& Build(Node& parent);

    // Starts a ring around a letter of this size. position is in world coordinates.
    void Spread(Vec2 position, float size);

private:
    // Enough for a quick finger; the oldest one is reused.
    std::array<Ref<Image>, 4> _rings;
    size_t _next = 0;
};
