#include "engine/drawing/PictureLoader.h"

#include "base/log/ExceptionLog.h"

#include <algorithm>
#include <cmath>
#include <memory>
#include <SDL2/SDL_image.h>

namespace
{
using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

// A chequered square that nobody overlooks.
PicturePixels Placeholder(const Picture& picture)
{
    PicturePixels pixels{int(picture.FullSize().X), int(picture.FullSize().Y), 1, true, {}};
    for (int y = 0; y < pixels.Height; ++y)
        for (int x = 0; x < pixels.Width; ++x)
            pixels.Values.push_back((x / 24 + y / 24) % 2 ? 0xFF5A33D2 : 0xFFFFFFFF);
    return pixels;
}

void MultiplyAlpha(PicturePixels& pixels)
{
    pixels.IsOpaque = true;
    for (uint32_t& value : pixels.Values)
    {
        const uint32_t alpha = value >> 24;
        if (alpha == 255)
            continue;
        pixels.IsOpaque = false;
        const auto part = [&](int shift) { return ((value >> shift & 255) * alpha + 127) / 255 << shift; };
        value = alpha << 24 | part(16) | part(8) | part(0);
    }
}

// Half as wide and high; each pixel is the mean of four. Odd edges are repeated.
void Halve(PicturePixels& pixels)
{
    const int width = (pixels.Width + 1) / 2;
    const int height = (pixels.Height + 1) / 2;
    std::vector<uint32_t> values(size_t(width) * size_t(height));
    for (int y = 0; y < height; ++y)
    {
        const uint32_t* upper = &pixels.Values[size_t(2 * y) * size_t(pixels.Width)];
        const uint32_t* lower = 2 * y + 1 < pixels.Height ? upper + pixels.Width : upper;
        for (int x = 0; x < width; ++x)
        {
            const int left = 2 * x;
            const int right = std::min(left + 1, pixels.Width - 1);
            const uint32_t four[] = {upper[left], upper[right], lower[left], lower[right]};
            // Two channels at a time; each has room for the sum of four.
            uint32_t even = 0x00020002;
            uint32_t odd = 0x00020002;
            for (const uint32_t value : four)
            {
                even += value & 0x00FF00FF;
                odd += value >> 8 & 0x00FF00FF;
            }
            values[size_t(y) * size_t(width) + size_t(x)] = (even >> 2 & 0x00FF00FF) | (odd >> 2 & 0x00FF00FF) << 8;
        }
    }
    pixels.Width = width;
    pixels.Height = height;
    pixels.Scale /= 2;
    pixels.Values = std::move(values);
}
}

PictureSize PictureSize::For(const Picture& picture, float scale)
{
    // Slightly enlarged is sharper than made smaller.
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

PictureLoader::~PictureLoader()
{
    {
        const std::lock_guard lock(_mutex);
        _isClosing = true;
    }
    if (_thread.joinable())
        _thread.join();
}

void PictureLoader::Prepare(const std::vector<const Picture*>& pictures, float scale)
{
    if (_thread.joinable())
        _thread.join();
    for (const Picture* picture : pictures)
        if (!picture->IsMissing)
            _waiting.emplace_back(picture, PictureSize::For(*picture, scale));
    std::reverse(_waiting.begin(), _waiting.end());
    _thread = std::thread([this] { ReadAll(); });
}

void PictureLoader::ReadAll()
{
    std::unique_lock lock(_mutex);
    while (!_waiting.empty() && !_isClosing)
    {
        const Key key = _waiting.back();
        _waiting.pop_back();
        _current = &key;
        lock.unlock();
        PicturePixels pixels = Read(*key.first, key.second);
        lock.lock();
        _prepared[key] = std::move(pixels);
        _current = nullptr;
        _isRead.notify_all();
    }
}

PicturePixels PictureLoader::Take(const Picture& picture, PictureSize size)
{
    const Key key(&picture, size);
    {
        std::unique_lock lock(_mutex);
        _isRead.wait(lock, [&] { return !_current || *_current != key; });
        std::erase(_waiting, key);
        if (auto found = _prepared.extract(key))
            return std::move(found.mapped());
    }
    return Read(picture, size);
}

PicturePixels PictureLoader::Read(const Picture& picture, PictureSize size) const
{
    if (picture.IsMissing || picture.Files.empty())
        return Placeholder(picture);
    const PictureFile& file = picture.Files.at(size_t(size.File));
    const std::string path = _pictures.PathOf(picture, file).string();
    const Surface loaded(IMG_Load(path.c_str()), SDL_FreeSurface);
    const Surface surface(
        loaded ? SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr, SDL_FreeSurface);
    if (!surface)
    {
        ExceptionLog::Write("Pictures", "cannot read " + path);
        return Placeholder(picture);
    }
    PicturePixels pixels{surface->w, surface->h, file.Scale, false, {}};
    pixels.Values.resize(size_t(surface->w) * size_t(surface->h));
    for (int y = 0; y < surface->h; ++y)
        std::copy_n(
            reinterpret_cast<const uint32_t*>(static_cast<const char*>(surface->pixels) + y * surface->pitch),
            surface->w, &pixels.Values[size_t(y) * size_t(surface->w)]);
    MultiplyAlpha(pixels);
    for (int i = 0; i < size.Halvings; ++i)
        Halve(pixels);
    return pixels;
}
