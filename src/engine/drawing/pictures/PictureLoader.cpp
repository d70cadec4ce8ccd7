#include "engine/drawing/pictures/PictureLoader.h"

#include "base/files/WholeFile.h"
#include "base/log/ExceptionLog.h"
#include "engine/drawing/pictures/PixelsFile.h"

#include <algorithm>
#include <cstring>
#include <memory>
#include <optional>
#include <SDL2/SDL_image.h>
#include <zstd.h>

namespace
{
// A chequered square that nobody overlooks.
PicturePixels Placeholder(const Picture& picture)
{
    PicturePixels pixels(int(picture.FullSize().X), int(picture.FullSize().Y));
    pixels.IsOpaque = true;
    for (int y = 0; y < pixels.Height; ++y)
        for (int x = 0; x < pixels.Width; ++x)
            pixels.Row(y)[x] = (x / 24 + y / 24) % 2 ? 0xFF5A33D2 : 0xFFFFFFFF;
    return pixels;
}

std::optional<PicturePixels> ReadPixelsFile(const std::filesystem::path& path)
{
    const std::string file = ReadWholeFile(path).value_or("");
    PixelsFileHeader header;
    if (file.size() < sizeof header)
        return std::nullopt;
    std::memcpy(&header, file.data(), sizeof header);
    const std::string_view packed = std::string_view(file).substr(sizeof header);
    const size_t size = sizeof(uint32_t) * header.Width * header.Height;
    if (ZSTD_getFrameContentSize(packed.data(), packed.size()) != size)
        return std::nullopt;
    PicturePixels pixels(header.Width, header.Height);
    pixels.IsOpaque = header.IsOpaque;
    if (ZSTD_decompress(pixels.Values.data(), size, packed.data(), packed.size()) != size)
        return std::nullopt;
    return pixels;
}

std::optional<PicturePixels> ReadPng(const std::filesystem::path& path)
{
    std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> surface(IMG_Load(path.c_str()), SDL_FreeSurface);
    if (surface)
        surface.reset(SDL_ConvertSurfaceFormat(surface.get(), SDL_PIXELFORMAT_RGBA32, 0));
    if (!surface)
        return std::nullopt;
    PicturePixels pixels(surface->w, surface->h);
    std::copy_n(static_cast<const uint32_t*>(surface->pixels), pixels.Values.size(), pixels.Values.begin());
    pixels.IsOpaque = MultiplyAlpha(pixels.Values);
    return pixels;
}

void ApplyMask(PicturePixels& pixels, PicturePixels mask)
{
    pixels.IsOpaque = false;
    for (int y = 0; y < pixels.Height; ++y)
    {
        const uint32_t* covers = mask.Row(y * mask.Height / pixels.Height);
        for (int x = 0; x < pixels.Width; ++x)
        {
            const uint32_t alpha = covers[x * mask.Width / pixels.Width] >> 24;
            uint32_t& value = pixels.Row(y)[x];
            const auto part = [&](int shift) { return ((value >> shift & 255) * alpha + 127) / 255 << shift; };
            value = part(24) | part(16) | part(8) | part(0);
        }
    }
}

// Half as wide and high; each pixel is the mean of four. Odd edges are repeated.
void Halve(PicturePixels& pixels)
{
    const int width = pixels.Width;
    const int height = pixels.Height;
    PicturePixels half((width + 1) / 2, (height + 1) / 2);
    half.Scale = pixels.Scale / 2;
    half.IsOpaque = pixels.IsOpaque;
    for (int y = 0; y < half.Height; ++y)
    {
        const uint32_t* upper = pixels.Row(2 * y);
        const uint32_t* lower = pixels.Row(std::min(2 * y + 1, height - 1));
        uint32_t* const row = half.Row(y);
        for (int x = 0, end = half.Width; x < end; ++x)
        {
            const int left = 2 * x;
            const int right = std::min(left + 1, width - 1);
            const uint32_t four[] = {upper[left], upper[right], lower[left], lower[right]};
            // Two channels at a time; each has room for the sum of four.
            uint32_t even = 0x00020002;
            uint32_t odd = 0x00020002;
            for (const uint32_t value : four)
            {
                even += value & 0x00FF00FF;
                odd += value >> 8 & 0x00FF00FF;
            }
            row[x] = (even >> 2 & 0x00FF00FF) | (odd >> 2 & 0x00FF00FF) << 8;
        }
    }
    pixels = std::move(half);
}
}

PictureSize PictureSize::For(const Picture& picture, float scale)
{
    // A slightly enlarged picture looks sharper than a reduced one.
    constexpr float enough = 0.8f;
    PictureSize size;
    if (picture.Files.empty())
        return size;
    while (size.File + 1 < int(picture.Files.size()) && picture.Files[size_t(size.File)].Scale < enough * scale)
        ++size.File;
    float pixels = picture.Files[size_t(size.File)].Scale;
    for (; pixels / 2 >= 0.95f * scale && size.Halvings < 3; pixels /= 2)
        ++size.Halvings;
    return size;
}

PicturePixels PictureLoader::Read(const Picture& picture, PictureSize size) const
{
    if (picture.IsMissing || picture.Files.empty())
        return Placeholder(picture);
    const PictureFile& file = picture.Files.at(size_t(size.File));
    const std::filesystem::path path = _pictures.PathOf(picture, file);
    std::optional<PicturePixels> read = picture.Path.empty() ? ReadPixelsFile(path) : ReadPng(path);
    if (!read)
    {
        ExceptionLog::Write("Pictures", "cannot read " + path.string());
        return Placeholder(picture);
    }
    PicturePixels pixels = std::move(*read);
    pixels.Scale = file.Scale;
    if (const Picture* mask = picture.Mask)
        ApplyMask(pixels, Read(*mask, {PictureSize::For(*mask, file.Scale).File, 0}));
    for (int i = 0; i < size.Halvings; ++i)
        Halve(pixels);
    return pixels;
}
