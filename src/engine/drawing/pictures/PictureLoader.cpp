#include "engine/drawing/pictures/PictureLoader.h"

#include "base/log/ExceptionLog.h"

#include <algorithm>
#include <cmath>
#include <SDL2/SDL_image.h>
#include <span>

namespace
{
constexpr uint32_t Format = SDL_PIXELFORMAT_RGBA32;

using Surface = std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)>;

Surface MakeSurface(int width, int height)
{
    return {SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, Format), SDL_FreeSurface};
}

uint32_t* Row(const PicturePixels& pixels, int y)
{
    return reinterpret_cast<uint32_t*>(static_cast<char*>(pixels.Surface->pixels) + y * pixels.Surface->pitch);
}

// A chequered square that nobody overlooks.
PicturePixels Placeholder(const Picture& picture)
{
    PicturePixels pixels{MakeSurface(int(picture.FullSize().X), int(picture.FullSize().Y)), 1, true};
    for (int y = 0; y < pixels.Surface->h; ++y)
        for (int x = 0; x < pixels.Surface->w; ++x)
            Row(pixels, y)[x] = (x / 24 + y / 24) % 2 ? 0xFF5A33D2 : 0xFFFFFFFF;
    return pixels;
}

void MultiplyAlpha(PicturePixels& pixels)
{
    pixels.IsOpaque = true;
    for (int y = 0; y < pixels.Surface->h; ++y)
        for (uint32_t& value : std::span(Row(pixels, y), size_t(pixels.Surface->w)))
        {
            const uint32_t alpha = value >> 24;
            if (alpha == 255)
                continue;
            pixels.IsOpaque = false;
            const auto part = [&](int shift) { return ((value >> shift & 255) * alpha + 127) / 255 << shift; };
            value = alpha << 24 | part(16) | part(8) | part(0);
        }
}

void ApplyMask(PicturePixels& pixels, const PicturePixels& mask)
{
    const int width = pixels.Surface->w;
    const int height = pixels.Surface->h;
    pixels.IsOpaque = false;
    for (int y = 0; y < height; ++y)
    {
        const uint32_t* covers = Row(mask, y * mask.Surface->h / height);
        for (int x = 0; x < width; ++x)
        {
            const uint32_t alpha = covers[x * mask.Surface->w / width] >> 24;
            uint32_t& value = Row(pixels, y)[x];
            const auto part = [&](int shift) { return ((value >> shift & 255) * alpha + 127) / 255 << shift; };
            value = part(24) | part(16) | part(8) | part(0);
        }
    }
}

// Half as wide and high; each pixel is the mean of four. Odd edges are repeated.
void Halve(PicturePixels& pixels)
{
    const int width = pixels.Surface->w;
    const int height = pixels.Surface->h;
    PicturePixels half{MakeSurface((width + 1) / 2, (height + 1) / 2), pixels.Scale / 2, pixels.IsOpaque};
    for (int y = 0; y < half.Surface->h; ++y)
    {
        const uint32_t* upper = Row(pixels, 2 * y);
        const uint32_t* lower = Row(pixels, std::min(2 * y + 1, height - 1));
        uint32_t* const row = Row(half, y);
        for (int x = 0; x < half.Surface->w; ++x)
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
    _isWanted.notify_all();
    for (std::thread& thread : _threads)
        thread.join();
}

void PictureLoader::Prepare(const Picture& picture, PictureSize size)
{
    const Key key(&picture, size);
    const std::lock_guard lock(_mutex);
    if (picture.IsMissing || _prepared.contains(key) || _current.contains(key) || std::ranges::count(_waiting, key))
        return;
    _waiting.push_back(key);
    _isWanted.notify_one();
    constexpr size_t mostThreads = 3;
    if (_threads.size() < mostThreads)
        _threads.emplace_back([this] { ReadWaiting(); });
}

void PictureLoader::ReadWaiting()
{
    std::unique_lock lock(_mutex);
    while (true)
    {
        _isWanted.wait(lock, [this] { return _isClosing || !_waiting.empty(); });
        if (_isClosing)
            return;
        const Key key = _waiting.front();
        _waiting.pop_front();
        _current.insert(key);
        lock.unlock();
        PicturePixels pixels = Read(*key.first, key.second);
        lock.lock();
        _prepared.emplace(key, std::move(pixels));
        _current.erase(key);
        _isRead.notify_all();
    }
}

PicturePixels PictureLoader::Take(const Picture& picture, PictureSize size)
{
    const Key key(&picture, size);
    {
        std::unique_lock lock(_mutex);
        _isRead.wait(lock, [&] { return !_current.contains(key); });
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
    Surface surface(IMG_Load(path.c_str()), SDL_FreeSurface);
    if (surface && surface->format->format != Format)
        surface.reset(SDL_ConvertSurfaceFormat(surface.get(), Format, 0));
    if (!surface)
    {
        ExceptionLog::Write("Pictures", "cannot read " + path);
        return Placeholder(picture);
    }
    PicturePixels pixels{std::move(surface), file.Scale};
    MultiplyAlpha(pixels);
    if (const Picture* mask = picture.Mask)
        ApplyMask(pixels, Read(*mask, {PictureSize::For(*mask, file.Scale).File, 0}));
    for (int i = 0; i < size.Halvings; ++i)
        Halve(pixels);
    return pixels;
}
