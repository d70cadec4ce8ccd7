#include "engine/drawing/processor/PixelRenderer.h"

#include "engine/drawing/Boxes.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <SDL2/SDL_video.h>
#include <stdexcept>

namespace
{
constexpr uint32_t White = ~0u;
constexpr int32_t FixedPointOne = 65536;

uint32_t ToPixel(SDL_Color color)
{
    return uint32_t(color.a) << 24 | uint32_t(color.r) << 16 | uint32_t(color.g) << 8 | color.b;
}

// The first pixel whose centre is beyond the edge, limited to the stretch that is drawn.
int FirstPixelBeyond(float edge, int start, int length)
{
    return int(std::ceil(std::max(float(start), std::min(edge, float(start + length))) - 0.5f));
}

// Converts a texture coordinate to 16.16 fixed point, counted from the centre of the first texel. Finer steps than
// 1/256 make no difference when texels are mixed.
int32_t ToPlace(float texel)
{
    return int32_t(std::lround((texel - 0.5f) * 256)) << 8;
}

int32_t ToStep(float value)
{
    return int32_t(std::lround(std::clamp(value, -32767.f, 32767.f) * float(FixedPointOne)));
}

// The pixels that a box fills along one axis, and which place of the texture the first one shows.
struct AxisSpan
{
    AxisSpan(float from, float to, float texFrom, float texTo, int texels, int start, int length)
    {
        if (from > to)
        {
            std::swap(from, to);
            std::swap(texFrom, texTo);
        }
        Begin = FirstPixelBeyond(from, start, length);
        End = FirstPixelBeyond(to, start, length);
        const float step = to > from ? (texTo - texFrom) * float(texels) / (to - from) : 0;
        Step = ToStep(step);
        Place = ToPlace(texFrom * float(texels) + (float(Begin) + 0.5f - from) * step);
    }

    int Begin;
    int End;
    int32_t Place;
    int32_t Step;
};

// A value that changes evenly across a triangle, such as a colour or a texture coordinate.
struct Slope
{
    Slope(const SDL_Vertex& a, const SDL_Vertex& b, const SDL_Vertex& c, float atA, float atB, float atC)
    {
        const SDL_FPoint ab{b.position.x - a.position.x, b.position.y - a.position.y};
        const SDL_FPoint ac{c.position.x - a.position.x, c.position.y - a.position.y};
        const float area = ab.x * ac.y - ac.x * ab.y;
        Across = ((atB - atA) * ac.y - (atC - atA) * ab.y) / area;
        Down = ((atC - atA) * ab.x - (atB - atA) * ac.x) / area;
        Start = atA - a.position.x * Across - a.position.y * Down;
    }
    // The value at the centre of a pixel.
    float At(int x, int y) const { return Start + (float(x) + 0.5f) * Across + (float(y) + 0.5f) * Down; }

    float Across;
    float Down;
    float Start;
};

// Where an edge crosses the middle of a row. Gives the same result for both triangles that share the edge, so there is
// no gap between them.
float Crossing(const SDL_FPoint& upper, const SDL_FPoint& lower, int y)
{
    return upper.x + (float(y) + 0.5f - upper.y) * (lower.x - upper.x) / (lower.y - upper.y);
}
}

void PixelRenderer::Pixels::Update(const SDL_Rect& area, const void* pixels)
{
    const auto* from = static_cast<const uint32_t*>(pixels);
    for (int y = 0; y < area.h; ++y, from += area.w)
        PixelRows::SwapRedAndBlue(Row(area.y + y) + area.x, from, area.w);
}

std::unique_ptr<Texture> PixelRenderer::MakeTexture(int width, int height, PixelValues pixels)
{
    // Places in a texture are 16.16 fixed-point numbers, which end here.
    if (std::max(width, height) > INT16_MAX)
        throw std::length_error("A texture is too large.");
    PixelRows::SwapRedAndBlue(pixels.data(), pixels.data(), int(pixels.size()));
    pixels.resize(size_t(width) * size_t(height));
    return std::make_unique<Pixels>(width, height, std::move(pixels));
}

SDL_Rect PixelRenderer::WindowArea() const
{
    const SDL_Surface* const window = SDL_GetWindowSurface(&_window);
    return window ? SDL_Rect{0, 0, window->w, window->h} : SDL_Rect{};
}

void PixelRenderer::SetTarget(Texture* target)
{
    _target = static_cast<Pixels*>(target);
    _clip.reset();
}

SDL_Surface& PixelRenderer::Screen()
{
    SDL_Surface* const window = SDL_GetWindowSurface(&_window);
    if (window->format->format == SDL_PIXELFORMAT_RGB888)
        return *window;
    if (!_screen || _screen->w != window->w || _screen->h != window->h)
        _screen.reset(SDL_CreateRGBSurfaceWithFormat(0, window->w, window->h, 32, SDL_PIXELFORMAT_RGB888));
    return *_screen;
}

uint32_t* PixelRenderer::Row(int y)
{
    if (_target)
        return _target->Row(y);
    SDL_Surface& screen = Screen();
    return reinterpret_cast<uint32_t*>(static_cast<char*>(screen.pixels) + y * screen.pitch);
}

SDL_Rect PixelRenderer::AreaToDraw()
{
    const SDL_Rect all = _target ? SDL_Rect{0, 0, _target->Width, _target->Height} : WindowArea();
    const SDL_Rect area = _clip ? Intersect(all, *_clip) : all;
    if (!_target)
        SDL_UnionRect(&_changed, &area, &_changed);
    return area;
}

void PixelRenderer::Clear(SDL_Color color)
{
    const SDL_Rect area = AreaToDraw();
    for (int y = area.y; y < area.y + area.h; ++y)
        PixelRows::Fill(Row(y) + area.x, ToPixel(color), area.w);
}

void PixelRenderer::Draw(
    Texture* texture, std::span<const SDL_Vertex> vertices, std::span<const int> indices, bool replaces)
{
    Pixels* const pixels = static_cast<Pixels*>(texture);
    const auto corner = [&](size_t i) { return vertices[size_t(indices[i])]; };
    for (size_t next = 0; next + 3 <= indices.size(); next += 3)
    {
        const auto is = [&](size_t i, size_t same) { return indices[next + i] == indices[next + same]; };
        if (next + 6 <= indices.size() && is(3, 1) && is(5, 2))
            if (const Quad quad{corner(next), corner(next + 1), corner(next + 2), corner(next + 4)}; IsBox(quad))
            {
                FillBox(quad, pixels, replaces);
                next += 3;
                continue;
            }
        FillTriangle(corner(next), corner(next + 1), corner(next + 2), pixels, replaces);
    }
}

void PixelRenderer::FillBox(std::span<const SDL_Vertex> box, Pixels* texture, bool replaces)
{
    const SDL_Vertex& first = box.front();
    const SDL_Vertex& last = box.back();
    const SDL_Rect area = AreaToDraw();
    const AxisSpan across(
        first.position.x, last.position.x, first.tex_coord.x, last.tex_coord.x, texture ? texture->Width : 0, area.x,
        area.w);
    const AxisSpan down(
        first.position.y, last.position.y, first.tex_coord.y, last.tex_coord.y, texture ? texture->Height : 0, area.y,
        area.h);
    const int count = across.End - across.Begin;
    if (count <= 0)
        return;
    const uint32_t color = ToPixel(first.color);
    const int lastPlace = across.Place + (count - 1) * across.Step;
    const auto [left, right] = std::minmax({across.Place >> 16, lastPlace >> 16});
    const uint32_t weight = uint32_t(across.Place) >> 8 & 255;
    const bool isExact = across.Step == FixedPointOne && !weight;
    _row.resize(std::max(_row.size(), size_t(count)));
    for (int y = down.Begin; y < down.End; ++y)
    {
        uint32_t* const to = Row(y) + across.Begin;
        if (!texture)
        {
            DrawColor(to, color, count, replaces);
            continue;
        }
        const uint32_t* row =
            Texels(*texture, down.Place + (y - down.Begin) * down.Step, left, isExact ? right : right + 1);
        if (across.Step != FixedPointOne)
            PixelRows::Stretch(_row.data(), row, across.Place - (left << 16), across.Step, count);
        else if (!isExact)
            PixelRows::Mix(_row.data(), row, row + 1, weight, count);
        DrawRow(to, isExact ? row : _row.data(), color, count, replaces);
    }
}

const uint32_t* PixelRenderer::Texels(Pixels& texture, int32_t y, int from, int to)
{
    // A stretch entirely outside the texture repeats the texel at its edge.
    from = std::min(from, texture.Width - 1);
    to = std::max(to, 0);
    const uint32_t* const upper = texture.Row(std::clamp(y >> 16, 0, texture.Height - 1));
    const uint32_t* const lower = texture.Row(std::clamp((y >> 16) + 1, 0, texture.Height - 1));
    const uint32_t weight = upper == lower ? 0 : uint32_t(y) >> 8 & 255;
    const int begin = std::clamp(from, 0, texture.Width - 1);
    const int end = std::clamp(to, 0, texture.Width - 1) + 1;
    if (!weight && begin == from && end > to)
        return upper + from;
    _texels.resize(std::max(_texels.size(), size_t(to - from + 1)));
    uint32_t* const middle = _texels.data() + (begin - from);
    PixelRows::Mix(middle, upper + begin, lower + begin, weight, end - begin);
    std::fill(_texels.data(), middle, *middle);
    std::fill(middle + (end - begin), _texels.data() + (to - from + 1), middle[end - begin - 1]);
    return _texels.data();
}

void PixelRenderer::DrawRow(uint32_t* to, const uint32_t* row, uint32_t tint, int count, bool replaces)
{
    if (tint != White)
        (replaces ? PixelRows::Tint : PixelRows::BlendTinted)(to, row, tint, count);
    else if (replaces)
        std::copy_n(row, count, to);
    else
        PixelRows::Blend(to, row, count);
}

void PixelRenderer::DrawColor(uint32_t* to, uint32_t color, int count, bool replaces)
{
    (replaces || color >> 24 == 255 ? PixelRows::Fill : PixelRows::BlendColor)(to, color, count);
}

void PixelRenderer::FillTriangle(
    const SDL_Vertex& a, const SDL_Vertex& b, const SDL_Vertex& c, Pixels* texture, bool replaces)
{
    std::array<SDL_FPoint, 3> corners{a.position, b.position, c.position};
    std::ranges::sort(corners, {}, [](const SDL_FPoint& corner) { return std::pair(corner.y, corner.x); });
    const auto& [upper, middle, lower] = corners;
    const SDL_Rect area = AreaToDraw();
    const int end = FirstPixelBeyond(lower.y, area.y, area.h);

    const auto slope = [&](auto part) { return Slope(a, b, c, float(part(a)), float(part(b)), float(part(c))); };
    const int width = texture ? texture->Width : 0;
    const int height = texture ? texture->Height : 0;
    const Slope texelX = slope([&](const SDL_Vertex& v) { return v.tex_coord.x * float(width); });
    const Slope texelY = slope([&](const SDL_Vertex& v) { return v.tex_coord.y * float(height); });
    const std::array colors{
        slope([](const SDL_Vertex& v) { return v.color.b; }), slope([](const SDL_Vertex& v) { return v.color.g; }),
        slope([](const SDL_Vertex& v) { return v.color.r; }), slope([](const SDL_Vertex& v) { return v.color.a; })};
    const uint32_t color = ToPixel(a.color);
    const bool isPlain = color == ToPixel(b.color) && color == ToPixel(c.color);

    for (int y = FirstPixelBeyond(upper.y, area.y, area.h); y < end; ++y)
    {
        const bool isUpper = float(y) + 0.5f < middle.y;
        const auto [from, to] =
            std::minmax({Crossing(upper, lower, y), isUpper ? Crossing(upper, middle, y) : Crossing(middle, lower, y)});
        const int left = FirstPixelBeyond(from, area.x, area.w);
        const int count = FirstPixelBeyond(to, area.x, area.w) - left;
        if (count <= 0)
            continue;
        uint32_t* const pixels = Row(y) + left;
        _row.resize(std::max(_row.size(), size_t(count)));
        if (texture)
        {
            PixelRows::SampleLine(
                _row.data(), texture->Values.data(), width, height,
                {ToPlace(texelX.At(left, y)), ToPlace(texelY.At(left, y)), ToStep(texelX.Across),
                 ToStep(texelY.Across)},
                count);
            DrawRow(pixels, _row.data(), color, count, replaces);
        }
        else if (isPlain)
            DrawColor(pixels, color, count, replaces);
        else
        {
            PixelRows::Gradient gradient;
            for (size_t i = 0; i < 4; ++i)
            {
                gradient.Start[i] = ToStep(colors[i].At(left, y) + 0.5f);
                gradient.Step[i] = ToStep(colors[i].Across);
            }
            PixelRows::Shade(_row.data(), gradient, count);
            DrawRow(pixels, _row.data(), White, count, replaces);
        }
    }
}

std::vector<uint32_t> PixelRenderer::ReadPixels(const SDL_Rect& area)
{
    SetTarget(nullptr);
    std::vector<uint32_t> pixels(size_t(area.w) * size_t(area.h));
    const SDL_Rect seen = Intersect(area, WindowArea());
    for (int y = seen.y; y < seen.y + seen.h; ++y)
        PixelRows::SwapRedAndBlue(
            &pixels[size_t(y - area.y) * size_t(area.w) + size_t(seen.x - area.x)], Row(y) + seen.x, seen.w);
    return pixels;
}

void PixelRenderer::Present()
{
    SetTarget(nullptr);
    SDL_Rect place = _changed;
    if (_screen)
        SDL_BlitSurface(_screen.get(), &_changed, SDL_GetWindowSurface(&_window), &place);
    SDL_UpdateWindowSurfaceRects(&_window, &_changed, 1);
    _changed = {};
}
