#include "engine/drawing/pictures/PictureTextures.h"

#include <SDL2/SDL_render.h>

void DestroyTexture::operator()(SDL_Texture* texture) const
{
    SDL_DestroyTexture(texture);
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

void PictureTextures::Prepare(const Picture& picture, float scale)
{
    const PictureSize size = PictureSize::For(picture, scale);
    if (!_textures.contains({&picture, size}))
        _loader.Prepare(picture, size);
}

const PictureTexture& PictureTextures::Get(const Picture& picture, float scale)
{
    const PictureSize size = PictureSize::For(picture, scale);
    const auto [found, isNew] = _textures.try_emplace({&picture, size});
    PictureTexture& result = found->second;
    result.LastUse = _now;
    if (!isNew)
        return result;
    const PicturePixels pixels = _loader.Take(picture, size);
    const SDL_Surface& surface = *pixels.Surface;
    result.Width = surface.w;
    result.Height = surface.h;
    result.Scale = pixels.Scale;
    result.IsOpaque = pixels.IsOpaque;
    result.Texture.reset(
        SDL_CreateTexture(&_renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, surface.w, surface.h));
    SDL_SetTextureScaleMode(result.Texture.get(), SDL_ScaleModeNearest);
    SDL_UpdateTexture(result.Texture.get(), nullptr, surface.pixels, surface.pitch);
    return result;
}
