#pragma once

#include "base/geometry/Geometry.h"

#include <cstdint>

// Each component is between 0 and 1; alpha is not premultiplied.
struct Color
{
    float R = 1;
    float G = 1;
    float B = 1;
    float A = 1;

    // Color::Hex(0xFF7A59)
    static constexpr Color Hex(uint32_t rgb, float alpha = 1)
    {
        return {float(rgb >> 16 & 255) / 255.f, float(rgb >> 8 & 255) / 255.f, float(rgb & 255) / 255.f, alpha};
    }

    constexpr Color WithAlpha(float alpha) const { return {R, G, B, alpha}; }
    // The grey of the same brightness.
    constexpr Color Grey() const
    {
        const float light = 0.299f * R + 0.587f * G + 0.114f * B;
        return {light, light, light, A};
    }
    bool operator==(const Color&) const = default;
};

inline Color Lerp(Color from, Color to, float time)
{
    return {Lerp(from.R, to.R, time), Lerp(from.G, to.G, time), Lerp(from.B, to.B, time), Lerp(from.A, to.A, time)};
}
