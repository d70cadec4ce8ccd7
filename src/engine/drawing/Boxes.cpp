#include "engine/drawing/Boxes.h"

#include <algorithm>
#include <bit>
#include <cmath>

namespace
{
bool IsUpright(SDL_FPoint a, SDL_FPoint b, SDL_FPoint c, SDL_FPoint d)
{
    return a.y == b.y && c.y == d.y && a.x == c.x && b.x == d.x;
}

// Moves an edge into the limits, together with the texture coordinate at that edge.
void ClipEdge(float& place, float& texCoord, float texCoordPerPixel, int from, int length)
{
    const float cut = std::clamp(place, float(from), float(from + length));
    if (cut != place)
        texCoord += (cut - place) * texCoordPerPixel;
    place = cut;
}

SDL_Rect MakeRect(float left, float top, float right, float bottom)
{
    return {int(left), int(top), int(right) - int(left), int(bottom) - int(top)};
}
}

bool IsBox(std::span<const SDL_Vertex> c)
{
    const auto color = [](const SDL_Vertex& corner) { return std::bit_cast<uint32_t>(corner.color); };
    return c.size() == 4 && IsUpright(c[0].position, c[1].position, c[2].position, c[3].position) &&
           IsUpright(c[0].tex_coord, c[1].tex_coord, c[2].tex_coord, c[3].tex_coord) &&
           std::ranges::count(c, color(c[0]), color) == 4;
}

Quad ClipBox(const Quad& box, const SDL_Rect& area)
{
    const auto& [first, right, below, last] = box;
    const float width = last.position.x - first.position.x;
    const float height = last.position.y - first.position.y;
    const float across = width ? (last.tex_coord.x - first.tex_coord.x) / width : 0;
    const float down = height ? (last.tex_coord.y - first.tex_coord.y) / height : 0;
    Quad cut = box;
    for (SDL_Vertex& corner : cut)
    {
        ClipEdge(corner.position.x, corner.tex_coord.x, across, area.x, area.w);
        ClipEdge(corner.position.y, corner.tex_coord.y, down, area.y, area.h);
    }
    return cut;
}

SDL_Rect FilledArea(std::span<const SDL_Vertex> corners)
{
    if (!IsBox(corners))
        return {};
    // A pixel is filled when its middle is.
    constexpr float nearlyHalf = 0.49f;
    const auto [left, right] = std::minmax(corners[0].position.x, corners[3].position.x);
    const auto [top, bottom] = std::minmax(corners[0].position.y, corners[3].position.y);
    return MakeRect(
        std::ceil(left - nearlyHalf), std::ceil(top - nearlyHalf), std::floor(right + nearlyHalf),
        std::floor(bottom + nearlyHalf));
}

SDL_Rect BoundingBox(std::span<const SDL_Vertex> corners)
{
    SDL_FPoint min = corners[0].position;
    SDL_FPoint max = min;
    for (const SDL_Vertex& corner : corners)
    {
        min = {std::min(min.x, corner.position.x), std::min(min.y, corner.position.y)};
        max = {std::max(max.x, corner.position.x), std::max(max.y, corner.position.y)};
    }
    return MakeRect(std::floor(min.x), std::floor(min.y), std::ceil(max.x), std::ceil(max.y));
}

int64_t CountPixels(const SDL_Rect& area)
{
    return int64_t(area.w) * area.h;
}

SDL_Rect Intersect(const SDL_Rect& a, const SDL_Rect& b)
{
    const int left = std::max(a.x, b.x);
    const int top = std::max(a.y, b.y);
    const int width = std::min(a.x + a.w, b.x + b.w) - left;
    const int height = std::min(a.y + a.h, b.y + b.h) - top;
    return width > 0 && height > 0 ? SDL_Rect{left, top, width, height} : SDL_Rect{};
}

std::array<SDL_Rect, 4> Subtract(const SDL_Rect& area, const SDL_Rect& hole)
{
    const int right = hole.x + hole.w;
    const int bottom = hole.y + hole.h;
    return {
        {{area.x, area.y, area.w, hole.y - area.y},
         {area.x, bottom, area.w, area.y + area.h - bottom},
         {area.x, hole.y, hole.x - area.x, hole.h},
         {right, hole.y, area.x + area.w - right, hole.h}}};
}

SDL_Rect LargestCoveredRect(const SDL_Rect& a, const SDL_Rect& b)
{
    const int left = std::max(a.x, b.x);
    const int top = std::max(a.y, b.y);
    const int width = std::min(a.x + a.w, b.x + b.w) - left;
    const int height = std::min(a.y + a.h, b.y + b.h) - top;
    if (width < 0 || height < 0)
        return std::ranges::max({a, b}, {}, CountPixels);
    SDL_Rect both;
    SDL_UnionRect(&a, &b, &both);
    return std::ranges::max({a, b, {left, both.y, width, both.h}, {both.x, top, both.w, height}}, {}, CountPixels);
}
