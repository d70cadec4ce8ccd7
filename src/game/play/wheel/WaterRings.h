#pragma once

#include "engine/nodes/Component.h"

#include <array>

class Image;

// The rings that run over the water of the wheel when a letter is touched.
class WaterRings : public Component
{
public:
    static WaterRings& Build(Node& parent);

    // Around a letter of this size, at a place of the world.
    void Spread(Vec2 position, float size);

private:
    // As many as a quick finger needs; the oldest one is taken again.
    std::array<Ref<Image>, 4> _rings;
    size_t _next = 0;
};
