#include "base/random/Random.h"

#include "base/errors/Errors.h"

#include <bit>
#include <cmath>
#include <numbers>

// Spreads the seed over the whole state, so that neighbouring seeds have nothing in common.
Random::Random(uint32_t seed)
{
    uint64_t spread = seed;
    for (uint32_t& part : _state)
    {
        spread += 0x9E3779B97F4A7C15;
        uint64_t mixed = (spread ^ spread >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        part = uint32_t(mixed >> 32);
    }
}

void Random::SetState(const State& state)
{
    if (state == State())
        throw ArgumentError("a state of zeros draws nothing but zeros");
    _state = state;
}

uint32_t Random::Next()
{
    const uint32_t result = std::rotl(_state[1] * 5, 7) * 9;
    const uint32_t shifted = _state[1] << 9;
    _state[2] ^= _state[0];
    _state[3] ^= _state[1];
    _state[1] ^= _state[2];
    _state[0] ^= _state[3];
    _state[2] ^= shifted;
    _state[3] = std::rotl(_state[3], 11);
    return result;
}

int32_t Random::Range(int32_t min, int32_t max)
{
    if (max <= min)
        return min;
    const uint64_t size = uint64_t(int64_t(max) - min);
    return int32_t(min + int64_t(Next() * size >> 32));
}

float Random::Range(float min, float max)
{
    constexpr uint32_t Steps = (1u << 24) - 1;
    const float part = float(Next() >> 8) / float(Steps);
    return std::lerp(min, max, part);
}

Vec2 Random::InsideUnitCircle()
{
    const float distance = std::sqrt(Range(0.f, 1.f));
    const float angle = Range(0.f, 2 * std::numbers::pi_v<float>);
    return Vec2{std::cos(angle), std::sin(angle)} * distance;
}

int32_t Random::Operator()
{
    return Range(0, 2) == 0 ? 1 : -1;
}
