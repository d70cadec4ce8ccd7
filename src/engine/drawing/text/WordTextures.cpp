#include "engine/drawing/text/WordTextures.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int PageWidth = 1024;
constexpr int PageHeight = 512;
constexpr int Gap = 2;
constexpr size_t MaxPages = 6;

uint32_t Pixel(const SDL_Surface& surface, int x, int y)
{
    return reinterpret_cast<const uint32_t*>(static_cast<const char*>(surface.pixels) + y * surface.pitch)[x];
}

// Emoji come with blue first and with their colours multiplied by their alpha, letters in white.
uint32_t ForTexture(uint32_t pixel, bool isEmoji)
{
    return isEmoji ? (pixel & 0xFF00FF00) | (pixel & 0xFF) << 16 | (pixel >> 16 & 0xFF) : (pixel >> 24) * 0x01010101;
}

// The part with letters: a surface is as high as its font, and empty pixels take as long to draw as full ones.
SDL_Rect FindInk(const SDL_Surface& surface)
{
    int left = surface.w;
    int right = 0;
    int top = surface.h;
    int bottom = 0;
    for (int y = 0; y < surface.h; ++y)
        for (int x = 0; x < surface.w; ++x)
            if (Pixel(surface, x, y) >> 24)
            {
                left = std::min(left, x);
                right = std::max(right, x + 1);
                top = std::min(top, y);
                bottom = y + 1;
            }
    return {left, top, std::max(0, right - left), std::max(0, bottom - top)};
}
}

const WordTexture& WordTextures::Get(FontWeight weight, float pixels, int outline, std::string_view word)
{
    const uint64_t style = uint64_t(weight) | uint64_t(outline) << 2 | uint64_t(std::lround(pixels * 8)) << 16;
    if (const auto found = _words.find(KeyView{style, word}); found != _words.end())
        return found->second;

    const std::string text(word);
    const WordPixels drawn = _fonts.Draw(weight, pixels, outline, text);
    WordTexture result;
    if (const SDL_Surface* surface = drawn.Surface.get())
    {
        const SDL_Rect ink = FindInk(*surface);
        if (!ink.w)
            return _words.emplace(Key{style, text}, result).first->second;
        result = ReserveSpace(ink.w, ink.h);
        result.Left = ink.x - drawn.OriginX;
        result.Top = ink.y - drawn.Baseline;
        result.IsEmoji = drawn.IsEmoji;
        _pixels.clear();
        for (int y = ink.y; y < ink.y + ink.h; ++y)
            for (int x = ink.x; x < ink.x + ink.w; ++x)
                _pixels.push_back(ForTexture(Pixel(*surface, x, y), drawn.IsEmoji));
        result.Texture->Update({result.X, result.Y, result.Width, result.Height}, _pixels.data());
    }
    return _words.emplace(Key{style, text}, result).first->second;
}

WordTexture WordTextures::ReserveSpace(int width, int height)
{
    // Leaves transparent pixels around each word, because the edges of rotated or scaled words are mixed with them.
    const auto makeRoom = [&](Page& page)
    {
        if (page.X + width + Gap > page.Width)
        {
            page.Y += page.RowHeight;
            page.X = Gap;
            page.RowHeight = 0;
        }
        return page.X + width + Gap <= page.Width && page.Y + height + Gap <= page.Height;
    };
    if (_pages.empty() || !makeRoom(_pages.back()))
    {
        Page page;
        page.X = page.Y = Gap;
        page.Width = std::max(PageWidth, width + 2 * Gap);
        page.Height = std::max(PageHeight, height + 2 * Gap);
        const size_t size = size_t(page.Width) * size_t(page.Height);
        page.Texture = _renderer.MakeTexture(page.Width, page.Height, PixelValues(size, 0));
        _pages.push_back(std::move(page));
    }
    Page& page = _pages.back();
    WordTexture result{page.Texture.get(), page.X, page.Y, width, height};
    page.X += width + Gap;
    page.RowHeight = std::max(page.RowHeight, height + Gap);
    return result;
}

bool WordTextures::Trim()
{
    if (_pages.size() <= MaxPages)
        return false;
    Clear();
    return true;
}

void WordTextures::Clear()
{
    _words.clear();
    _pages.clear();
}
