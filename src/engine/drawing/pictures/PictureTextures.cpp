#include "engine/drawing/pictures/PictureTextures.h"

#include "base/geometry/Color.h"

#include <SDL2/SDL_render.h>

namespace
{
void TakeColorsOut(const SDL_Surface& surface)
{
    for (int y = 0; y < surface.h; ++y)
    {
        uint8_t* pixel = static_cast<uint8_t*>(surface.pixels) + y * surface.pitch;
        for (int x = 0; x < surface.w; ++x, pixel += 4)
        {
            const float grey = Color{float(pixel[0]), float(pixel[1]), float(pixel[2]), 1}.Grey().R;
            pixel[0] = pixel[1] = pixel[2] = uint8_t(grey + 0.5f);
        }
    }
}
}

void PictureTextures::Trim()
{
    constexpr int largePixels = 300'000;
    constexpr int tenSeconds = 600;
    if (++_now % 60 != 0)
        return;
    std::erase_if(
        _textures,
        [this](const auto& entry)
        {
            const PictureTexture& texture = entry.second;
            return texture.Width * texture.Height > largePixels && texture.LastUse < _now - tenSeconds;
        });
}

void PictureTextures::Prepare(const Picture& picture, float scale, bool isGrey)
{
    const PictureSize size = PictureSize::For(picture, scale);
    if (!_textures.contains({&picture, size, isGrey}))
        _loader.Prepare(picture, size);
}

const PictureTexture& PictureTextures::Get(const Picture& picture, float scale, bool isGrey)
{
    const PictureSize size = PictureSize::For(picture, scale);
    const auto [found, isNew] = _textures.try_emplace({&picture, size, isGrey});
    PictureTexture& result = found->second;
    result.LastUse = _now;
    if (!isNew)
        return result;
    const PicturePixels pixels = _loader.Take(picture, size);
    const SDL_Surface& surface = *pixels.Surface;
    if (isGrey)
        TakeColorsOut(surface);
    result.Width = surface.w;
    result.Height = surface.h;
    result.Scale = pixels.Scale;
    result.IsOpaque = pixels.IsOpaque;
    result.Texture = std::make_unique<Texture>(_renderer, surface.w, surface.h);
    result.Texture->Update({0, 0, surface.w, surface.h}, surface.pixels);
    return result;
}
