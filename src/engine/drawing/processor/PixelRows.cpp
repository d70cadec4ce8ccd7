#include "engine/drawing/processor/PixelRows.h"

#include <algorithm>

namespace
{
// Two of the four bytes at a time: each has room for a product.
constexpr uint32_t Even = 0x00FF00FF;
constexpr uint32_t Half = 0x00800080;

inline uint32_t Times(uint32_t pixel, uint32_t alpha)
{
    const uint32_t even = (pixel & Even) * alpha + Half;
    const uint32_t odd = (pixel >> 8 & Even) * alpha + Half;
    return ((even + (even >> 8 & Even)) >> 8 & Even) | ((odd + (odd >> 8 & Even)) & ~Even);
}

inline uint32_t Over(uint32_t below, uint32_t above)
{
    return above + Times(below, 255 - (above >> 24));
}

// Whether all four bytes are the same, so that the colour only fades.
inline bool IsFading(uint32_t color)
{
    return color == (color & 255) * 0x01010101;
}

inline uint32_t TimesEach(uint32_t pixel, uint32_t color)
{
    uint32_t result = 0;
    for (int shift = 0; shift < 32; shift += 8)
    {
        const uint32_t product = (pixel >> shift & 255) * (color >> shift & 255) + 128;
        result |= (product + (product >> 8)) >> 8 << shift;
    }
    return result;
}

// Unsigned, because the numbers may overflow outside the visible part.
inline int32_t Advance(int32_t start, int32_t step, int count)
{
    return int32_t(uint32_t(start) + uint32_t(step) * uint32_t(count));
}

inline uint32_t Interpolate(uint32_t first, uint32_t second, uint32_t weight)
{
    const uint32_t even = (first & Even) * (256 - weight) + (second & Even) * weight + Half;
    const uint32_t odd = (first >> 8 & Even) * (256 - weight) + (second >> 8 & Even) * weight + Half;
    return (even >> 8 & Even) | (odd & ~Even);
}
}

FOR_EACH_PROCESSOR void PixelRows::SwapRedAndBlue(uint32_t* to, const uint32_t* from, int count)
{
#pragma clang loop vectorize(assume_safety)
    for (int i = 0; i < count; ++i)
        to[i] = (from[i] & ~Even) | (from[i] >> 16 & 255) | (from[i] & 255) << 16;
}

FOR_EACH_PROCESSOR void PixelRows::Fill(uint32_t* to, uint32_t color, int count)
{
    for (int i = 0; i < count; ++i)
        to[i] = color;
}

FOR_EACH_PROCESSOR void PixelRows::Blend(uint32_t* __restrict to, const uint32_t* __restrict from, int count)
{
    for (int i = 0; i < count; ++i)
        to[i] = Over(to[i], from[i]);
}

FOR_EACH_PROCESSOR void PixelRows::BlendColor(uint32_t* to, uint32_t color, int count)
{
    for (int i = 0; i < count; ++i)
        to[i] = Over(to[i], color);
}

FOR_EACH_PROCESSOR void PixelRows::Tint(
    uint32_t* __restrict to, const uint32_t* __restrict from, uint32_t color, int count)
{
    if (IsFading(color))
        for (int i = 0; i < count; ++i)
            to[i] = Times(from[i], color & 255);
    else
        for (int i = 0; i < count; ++i)
            to[i] = TimesEach(from[i], color);
}

FOR_EACH_PROCESSOR void PixelRows::BlendTinted(
    uint32_t* __restrict to, const uint32_t* __restrict from, uint32_t color, int count)
{
    if (IsFading(color))
        for (int i = 0; i < count; ++i)
            to[i] = Over(to[i], Times(from[i], color & 255));
    else
        for (int i = 0; i < count; ++i)
            to[i] = Over(to[i], TimesEach(from[i], color));
}

FOR_EACH_PROCESSOR void PixelRows::Mix(
    uint32_t* __restrict to, const uint32_t* __restrict first, const uint32_t* __restrict second, uint32_t weight,
    int count)
{
    for (int i = 0; i < count; ++i)
        to[i] = Interpolate(first[i], second[i], weight);
}

FOR_EACH_PROCESSOR void PixelRows::Stretch(
    uint32_t* __restrict to, const uint32_t* __restrict from, int32_t place, int32_t step, int count)
{
    for (int i = 0; i < count; ++i)
    {
        const int32_t here = Advance(place, step, i);
        to[i] = Interpolate(from[here >> 16], from[(here >> 16) + 1], uint32_t(here) >> 8 & 255);
    }
}

FOR_EACH_PROCESSOR void PixelRows::SampleLine(
    uint32_t* __restrict to, const uint32_t* __restrict texture, int width, int height, TextureLine line, int count)
{
    // Places end just before the last texel, so that there is always a next one to mix with.
    const int beside = width > 1 ? 1 : 0;
    const int below = height > 1 ? width : 0;
    const int32_t right = std::max(0, ((width - 1) << 16) - 1);
    const int32_t bottom = std::max(0, ((height - 1) << 16) - 1);
    for (int i = 0; i < count; ++i)
    {
        const int32_t x = std::clamp(Advance(line.X, line.StepX, i), 0, right);
        const int32_t y = std::clamp(Advance(line.Y, line.StepY, i), 0, bottom);
        const uint32_t* const upper = texture + (y >> 16) * width + (x >> 16);
        const uint32_t* const lower = upper + below;
        const uint32_t across = uint32_t(x) >> 8 & 255;
        to[i] = Interpolate(
            Interpolate(upper[0], upper[beside], across), Interpolate(lower[0], lower[beside], across),
            uint32_t(y) >> 8 & 255);
    }
}

FOR_EACH_PROCESSOR void PixelRows::Shade(uint32_t* __restrict to, const Gradient& gradient, int count)
{
    const Gradient g = gradient;
    for (int i = 0; i < count; ++i)
    {
        const int32_t alpha = std::clamp(Advance(g.Start[3], g.Step[3], i), 0, 0xFFFFFF);
        uint32_t pixel = uint32_t(alpha) >> 16 << 24;
        // Blending would overflow if rounding made a colour larger than its alpha.
        for (int channel = 0; channel < 3; ++channel)
            pixel |= uint32_t(std::clamp(Advance(g.Start[channel], g.Step[channel], i), 0, alpha)) >> 16 << 8 * channel;
        to[i] = pixel;
    }
}
