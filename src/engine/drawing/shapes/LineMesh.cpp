#include "engine/drawing/shapes/LineMesh.h"

namespace
{
// Edges fade over one pixel.
constexpr float Fade = 0.5f;

Vec2 Perpendicular(Vec2 direction)
{
    return {-direction.Y, direction.X};
}

float Dot(Vec2 a, Vec2 b)
{
    return a.X * b.X + a.Y * b.Y;
}

// The line is a row of ribs across it. Between two ribs lie the body and a smooth edge on both sides.
class RibMesh
{
public:
    RibMesh(Mesh& mesh, float width) : _mesh(mesh), _half(width / 2)
    {
        // Lines thinner than a pixel grow pale instead.
        _inner = std::max(0.f, _half - Fade);
        _outer = std::max(2 * Fade, _half + Fade);
        _strength = std::min(1.f, width);
    }

    void SetColor(Color color)
    {
        _full = ToVertexColor(color.WithAlpha(color.A * _strength));
        _clear = {0, 0, 0, 0};
    }

    // The arms point from the middle to both sides; length 1 is half the width.
    void Add(Vec2 middle, Vec2 leftArm, Vec2 rightArm)
    {
        const int first = int(_mesh.Vertices.size());
        AddVertex(middle + leftArm * _outer, _clear);
        AddVertex(middle + leftArm * _inner, _full);
        AddVertex(middle + rightArm * _inner, _full);
        AddVertex(middle + rightArm * _outer, _clear);
        if (_hasRib)
            for (int i = first; i < first + 3; ++i)
                for (const int corner : {i - 4, i - 3, i, i - 3, i, i + 1})
                    _mesh.Indices.push_back(corner);
        _hasRib = true;
    }

    // Half a circle, from its tip to the line or back.
    void AddEnd(Vec2 middle, Vec2 direction, bool isStart)
    {
        const int steps = Steps(1.5708f);
        for (int i = 0; i < steps; ++i)
        {
            const float angle = 1.5708f * float(isStart ? i : steps - 1 - i) / float(steps);
            const Vec2 along = direction * (isStart ? -std::cos(angle) : std::cos(angle));
            const Vec2 across = Perpendicular(direction) * std::sin(angle);
            Add(middle, along + across, along - across);
        }
    }

    void AddJoint(Vec2 middle, Vec2 before, Vec2 after, float room)
    {
        const float cosine = std::clamp(Dot(before, after), -1.f, 1.f);
        const float turn = std::acos(cosine);
        Vec2 normal = Perpendicular(before) + Perpendicular(after);
        const float length = normal.Length();
        normal = length > 0.01f ? normal * (1 / length) : before * -1;
        const float corner = 1 / std::max(0.05f, std::cos(turn / 2));
        if (turn < 0.2f)
            return Add(middle, normal * corner, normal * -corner);

        // The inner corner is one point, the outer one a part of a circle.
        const bool isLeft = Dot(Perpendicular(before), after) > 0;
        const Vec2 inner = normal * ((isLeft ? 1 : -1) * std::min(corner, std::max(1.f, room / _half)));
        const int steps = Steps(turn);
        const float side = isLeft ? -1 : 1;
        const float from = std::atan2(Perpendicular(before).Y * side, Perpendicular(before).X * side);
        for (int i = 0; i <= steps; ++i)
        {
            const float angle = from + (isLeft ? turn : -turn) * float(i) / float(steps);
            const Vec2 outer{std::cos(angle), std::sin(angle)};
            isLeft ? Add(middle, inner, outer) : Add(middle, outer, inner);
        }
    }

private:
    int Steps(float angle) const { return std::max(2, int(std::ceil(angle * std::sqrt(_half + 1)))); }

    void AddVertex(Vec2 place, SDL_Color color) { _mesh.Vertices.push_back({{place.X, place.Y}, color, {0, 0}}); }

    Mesh& _mesh;
    float _half;
    float _inner;
    float _outer;
    float _strength;
    SDL_Color _full{};
    SDL_Color _clear{};
    bool _hasRib = false;
};

// Removes points that repeat the one before, because there is no direction between them. A single point becomes a dot.
void RemoveRepeatedPoints(std::vector<Vec2>& corners, bool isClosed)
{
    corners.erase(
        std::ranges::unique(corners, [](Vec2 a, Vec2 b) { return (a - b).Length() <= 0.1f; }).begin(), corners.end());
    if (isClosed && corners.size() > 2 && (corners.front() - corners.back()).Length() <= 0.1f)
        corners.pop_back();
    if (corners.size() == 1)
        corners.push_back(corners[0] + Vec2{0.01f, 0});
}
}

SDL_Color ToVertexColor(Color color)
{
    const float alpha = std::clamp(color.A, 0.f, 1.f);
    const auto part = [alpha](float value) { return Uint8(std::clamp(value, 0.f, 1.f) * alpha * 255 + 0.5f); };
    return {part(color.R), part(color.G), part(color.B), Uint8(alpha * 255 + 0.5f)};
}

void AddLine(Mesh& mesh, std::vector<Vec2>& path, float width, Color from, Color to, LineEnds ends)
{
    RemoveRepeatedPoints(path, ends == LineEnds::Closed);
    if (path.empty() || width <= 0)
        return;
    const size_t count = path.size();
    const bool isClosed = ends == LineEnds::Closed && count > 2;
    float total = 0;
    for (size_t i = 1; i < count; ++i)
        total += (path[i] - path[i - 1]).Length();

    RibMesh ribs(mesh, width);
    float passed = 0;
    const size_t last = isClosed ? count : count - 1;
    for (size_t i = 0; i <= last; ++i)
    {
        const Vec2 point = path[i % count];
        const Vec2 in = point - path[(i + count - 1) % count];
        const Vec2 out = path[(i + 1) % count] - point;
        const Vec2 before = in * (1 / in.Length());
        const Vec2 after = out * (1 / out.Length());
        if (i)
            passed += in.Length();
        ribs.SetColor(Lerp(from, to, std::min(1.f, passed / total)));
        if (isClosed || (i && i < last))
            ribs.AddJoint(point, before, after, std::min(in.Length(), out.Length()));
        else if (ends == LineEnds::Flat)
            continue;
        else if (i == 0)
        {
            ribs.AddEnd(point, after, true);
            ribs.Add(point, Perpendicular(after), Perpendicular(after) * -1);
        }
        else
        {
            ribs.Add(point, Perpendicular(before), Perpendicular(before) * -1);
            ribs.AddEnd(point, before, false);
        }
    }
}
