#pragma once

#include "base/geometry/Color.h"
#include "base/geometry/Geometry.h"

#include <SDL2/SDL_render.h>
#include <vector>

// Triangles as the renderer takes them: pixels with y down, colours multiplied by their alpha.
struct Mesh
{
    std::vector<SDL_Vertex> Vertices;
    std::vector<int> Indices;

    void Clear()
    {
        Vertices.clear();
        Indices.clear();
    }
};

SDL_Color ToVertexColor(Color color);

enum class LineEnds
{
    Round,
    // The first and the last point only tell the directions in which the line between them begins and ends.
    Flat,
    // The last point is connected with the first.
    Closed,
};

// Draws a line through the points with round joints and smooth edges. Nothing overlaps, so it may be transparent. The
// colour runs from the first point to the last. Points that lie on each other are taken out of the path.
void AddLine(Mesh& mesh, std::vector<Vec2>& path, float width, Color from, Color to, LineEnds ends = LineEnds::Round);
