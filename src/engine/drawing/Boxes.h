#pragma once

#include <array>
#include <cstdint>
#include <SDL2/SDL_render.h>
#include <span>

// Functions for upright rectangles of pixels, which can be filled several times faster than any other shape.

// Upper left, upper right, lower left and lower right corner, unless it is mirrored.
using Quad = std::array<SDL_Vertex, 4>;
// The two triangles of a quad. Drivers recognise the rectangle only if both turn the same way.
constexpr std::array QuadIndices{0, 1, 2, 1, 3, 2};

// Whether this is a box: an upright rectangle of a single colour, with an upright part of the texture.
bool IsBox(std::span<const SDL_Vertex> corners);
// The part of a box that lies within the area, with the matching part of its texture.
Quad ClipBox(const Quad& box, const SDL_Rect& area);
// The pixels that are surely filled by a box; none for another shape.
SDL_Rect FilledArea(std::span<const SDL_Vertex> corners);
// The pixels that any shape may touch.
SDL_Rect BoundingBox(std::span<const SDL_Vertex> corners);

int64_t CountPixels(const SDL_Rect& area);
// All zero when they do not meet.
SDL_Rect Intersect(const SDL_Rect& a, const SDL_Rect& b);
// What is left of an area above, below and beside a hole within it; some may be empty.
std::array<SDL_Rect, 4> Subtract(const SDL_Rect& area, const SDL_Rect& hole);
// The largest rectangle that the two cover together.
SDL_Rect LargestCoveredRect(const SDL_Rect& a, const SDL_Rect& b);
