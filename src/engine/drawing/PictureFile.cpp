#include "engine/drawing/PictureFile.h"

#include "base/errors/Errors.h"

#include <memory>
#include <SDL_image.h>

void ResizePictureFile(const std::filesystem::path& file, int width, int height)
{
    const auto own = [&](SDL_Surface* surface)
    {
        if (!surface)
            throw InvalidState("cannot resize " + file.string() + ": " + SDL_GetError());
        return std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>(surface, SDL_FreeSurface);
    };
    const auto loaded = own(IMG_Load(file.c_str()));
    if (loaded->w == width && loaded->h == height)
        return;
    // Only pixels of four bytes are stretched smoothly.
    const auto from = own(SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_RGBA32, 0));
    const auto to = own(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32));
    if (SDL_SoftStretchLinear(from.get(), nullptr, to.get(), nullptr) != 0 ||
        IMG_SavePNG(own(SDL_ConvertSurfaceFormat(to.get(), SDL_PIXELFORMAT_RGB24, 0)).get(), file.c_str()) != 0)
        throw InvalidState("cannot write " + file.string() + ": " + SDL_GetError());
}
