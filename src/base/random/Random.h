#pragma once

#include "base/geometry/Geometry.h"
#include "base/objects/Object.h"

#include <array>
#include <cstdint>

// A source of random numbers. The same seed gives the same numbers on every machine, and the game's rules depend on
// their order.
class Random : public Object
{
public:
    using State = std::array<uint32_t, 4>;

    explicit Random(uint32_t seed);

    // The state determines all further numbers; restoring it repeats them.
    const State& GetState() const { return _state; }
    void SetState(const State& state);

    // From min to max, excluding max; min when the range is empty.
    int32_t Range(int32_t min, int32_t max);

    // From min to max, both included.
    float Range(float min, float max);

    // A point inside the circle of radius 1, evenly distributed.
    Vec2 InsideUnitCircle();

    // +1 or -1.
    int32_t Operator();

    bool NextBool() { return Range(0, 2) == 0; }

    // True with a probability of chance / fullChance.
    bool RandomByProbability(float chance, float fullChance) { return chance >= Range(0.f, 1.f) * fullChance; }

private:
    uint32_t Next();

    State _state;
};
