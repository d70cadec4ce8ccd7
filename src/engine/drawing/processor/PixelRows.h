#pragma once

#include <cstdint>

// The compiler makes vectors of these loops: once for every processor, and once for those of the last ten years, which
// work on eight pixels at a time.
#if defined(__x86_64__) && defined(__clang__)
#define FOR_EACH_PROCESSOR __attribute__((target_clones("avx2", "default")))
#else
#define FOR_EACH_PROCESSOR
#endif

// What the processor does with rows of pixels: four bytes each, blue first, their colours multiplied by their alpha.
// Places in a texture are counted in parts of 65536.
namespace PixelRows
{
// Exchanges red and blue; both rows may be the same.
FOR_EACH_PROCESSOR void SwapRedAndBlue(uint32_t* to, const uint32_t* from, int count);
FOR_EACH_PROCESSOR void Fill(uint32_t* to, uint32_t color, int count);

// Blends a row or a colour over the existing pixels.
FOR_EACH_PROCESSOR void Blend(uint32_t* to, const uint32_t* from, int count);
FOR_EACH_PROCESSOR void BlendColor(uint32_t* to, uint32_t color, int count);
// Multiply a row by a colour. Tint replaces the existing pixels, BlendTinted blends over them.
FOR_EACH_PROCESSOR void Tint(uint32_t* to, const uint32_t* from, uint32_t color, int count);
FOR_EACH_PROCESSOR void BlendTinted(uint32_t* to, const uint32_t* from, uint32_t color, int count);

// Mixes two rows; the weight of the second is 0 to 256.
FOR_EACH_PROCESSOR void Mix(uint32_t* to, const uint32_t* first, const uint32_t* second, uint32_t weight, int count);
// Scales a row: mixes each texel with its right neighbour, and moves on by one step per pixel.
FOR_EACH_PROCESSOR void Stretch(uint32_t* to, const uint32_t* from, int32_t place, int32_t step, int count);

// The straight line through a texture whose texels a row shows.
struct TextureLine
{
    int32_t X, Y, StepX, StepY;
};
FOR_EACH_PROCESSOR void SampleLine(
    uint32_t* to, const uint32_t* texture, int width, int height, TextureLine line, int count);

// Blue, green, red and alpha, in units of 1/65536.
struct Gradient
{
    int32_t Start[4], Step[4];
};
FOR_EACH_PROCESSOR void Shade(uint32_t* to, const Gradient& gradient, int count);
}
