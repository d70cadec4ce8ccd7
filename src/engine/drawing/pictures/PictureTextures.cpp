#include "engine/drawing/pictures/PictureTextures.h"

#include "base/geometry/Color.h"

#include <algorithm>

namespace
{
void TakeColorsOut(PicturePixels& pixels)
{
    for (uint32_t& value : pixels.Values)
    {
        const Color color{float(value & 255), float(value >> 8 & 255), float(value >> 16 & 255), 1};
        value = (value & 0xFF000000) | uint32_t(color.Grey().R + 0.5f) * 0x010101;
    }
}
}

void PictureTextures::Trim()
{
    constexpr int mostSparePixels = 2'000'000;
    const int last = _now++;
    int spare = 0;
    for (const auto& [key, texture] : _textures)
        if (texture.LastUse < last)
            spare += texture.Width * texture.Height;
    while (spare > mostSparePixels)
    {
        const auto oldest = std::ranges::min_element(_textures, {}, [](auto& entry) { return entry.second.LastUse; });
        spare -= oldest->second.Width * oldest->second.Height;
        _textures.erase(oldest);
    }
}

const PictureTexture& PictureTextures::Get(const Picture& picture, float scale, bool isGrey)
{
    const PictureSize size = PictureSize::For(picture, scale);
    const auto [found, isNew] = _textures.try_emplace({&picture, size, isGrey});
    PictureTexture& result = found->second;
    result.LastUse = _now;
    if (!isNew)
        return result;
    PicturePixels pixels = _loader.Read(picture, size);
    if (isGrey)
        TakeColorsOut(pixels);
    result.Width = pixels.Width;
    result.Height = pixels.Height;
    result.Scale = pixels.Scale;
    result.IsOpaque = pixels.IsOpaque;
    result.Texture = std::make_unique<Texture>(_renderer, pixels.Width, pixels.Height);
    result.Texture->Update({0, 0, pixels.Width, pixels.Height}, pixels.Values.data());
    return result;
}
