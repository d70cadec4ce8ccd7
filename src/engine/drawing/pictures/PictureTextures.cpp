#include "engine/drawing/pictures/PictureTextures.h"

#include "base/geometry/Color.h"
#include "engine/drawing/TrimUnused.h"

#include <numeric>

namespace
{
void MakeGrey(PicturePixels& pixels)
{
    for (uint32_t& value : pixels.Values)
    {
        const Color color{float(value & 255), float(value >> 8 & 255), float(value >> 16 & 255), 1};
        value = (value & 0xFF000000) | uint32_t(color.Grey().R + 0.5f) * 0x010101;
    }
}

// Finds an opaque rectangle: as wide as the opaque pixels in the middle row, and as high as it can be at that width.
SolidPart FindSolid(PicturePixels& pixels)
{
    if (pixels.IsOpaque)
        return {{0, 0, pixels.Width, pixels.Height}};
    uint32_t commonBits = ~0u;
    const auto take = [&](int x, int y, int width)
    {
        const uint32_t bits = std::reduce(pixels.Row(y) + x, pixels.Row(y) + x + width, commonBits, std::bit_and());
        if (bits >> 24 != 255)
            return false;
        commonBits = bits;
        return true;
    };
    SDL_Rect area{pixels.Width / 2, pixels.Height / 2, 0, 1};
    for (; area.x > 0 && take(area.x - 1, area.y, 1); ++area.w)
        --area.x;
    while (area.x + area.w < pixels.Width && take(area.x + area.w, area.y, 1))
        ++area.w;
    for (; area.y > 0 && take(area.x, area.y - 1, area.w); ++area.h)
        --area.y;
    while (area.y + area.h < pixels.Height && take(area.x, area.y + area.h, area.w))
        ++area.h;
    return {area, commonBits == ~0u};
}
}

void PictureTextures::Trim()
{
    constexpr int64_t maxUnusedPixels = 500'000;
    TrimUnused(_textures, _frameNumber - 1, maxUnusedPixels);
}

const PictureTexture& PictureTextures::Get(const Picture& picture, float scale, bool isGrey, bool isOneTimeUse)
{
    const std::tuple key(&picture, PictureSize::For(picture, scale), isGrey);
    const bool isNew = !_textures.contains(key);
    // Done first, so that the new texture can reuse the memory.
    if (isNew)
        Trim();
    PictureTexture& result = _textures[key];
    if (!isOneTimeUse)
        result.LastUsedFrame = _frameNumber;
    if (!isNew)
        return result;
    PicturePixels pixels = _loader.Read(picture, std::get<PictureSize>(key));
    if (isGrey)
        MakeGrey(pixels);
    result.Width = pixels.Width;
    result.Height = pixels.Height;
    result.Scale = pixels.Scale;
    result.Solid = FindSolid(pixels);
    result.Texture = _renderer.MakeTexture(pixels.Width, pixels.Height, std::move(pixels.Values));
    return result;
}
