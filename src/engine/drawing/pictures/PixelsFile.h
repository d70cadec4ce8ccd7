#pragma once

#include <cstdint>
#include <span>

// The header of the files in which tools/make_pictures stores the game's own pictures. The pixels follow as a texture
// needs them, packed with zstd. These files are smaller than PNG files and fifteen times as fast to read.
struct PixelsFileHeader
{
    uint16_t Width = 0;
    uint16_t Height = 0;
    uint16_t IsOpaque = 0;
};

// Multiplies red, green and blue by the alpha that follows them. Returns whether all pixels are opaque.
inline bool MultiplyAlpha(std::span<uint32_t> pixels)
{
    bool isOpaque = true;
    for (uint32_t& value : pixels)
    {
        const uint32_t alpha = value >> 24;
        if (alpha == 255)
            continue;
        isOpaque = false;
        const auto part = [&](int shift) { return ((value >> shift & 255) * alpha + 127) / 255 << shift; };
        value = alpha << 24 | part(16) | part(8) | part(0);
    }
    return isOpaque;
}
