#pragma once

#include "base/geometry/Geometry.h"
#include "base/objects/Object.h"

#include <array>
#include <cstdint>

// A source of chance. The same seed gives the same draws on every machine; their order belongs to the game's rules.
class Random : public Object
{
public:
    using State = std::array<uint32_t, 4>;

    explicit Random(uint32_t seed);

    // What the next draws depend on: a kept state repeats them.
    const State& GetState() const { return _state; }
    void SetState(const State& state);

    // From min up to, but without max; min when there is nothing between them.
    int32_t Range(int32_t min, int32_t max);

    // From min to max, both included.
    float Range(float min, float max);

    // Anywhere within the circle of radius 1, each place as likely as any other.
    Vec2 InsideUnitCircle();

    // +1 or -1.
    int32_t Operator();

    bool NextBool() { return Range(0, 2) == 0; }

    // True in chance out of fullChance cases.
    bool RandomByProbability(float chance, float fullChance) { return chance >= Range(0.f, 1.f) * fullChance; }

private:
    uint32_t Next();

    State _state;
};
