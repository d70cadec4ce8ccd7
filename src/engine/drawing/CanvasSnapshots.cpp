#include "engine/drawing/Canvas.h"

#include <algorithm>
#include <cmath>

namespace
{
// Larger than any window, with room for what slides in from outside.
constexpr SDL_Rect Everywhere{-8192, -8192, 16384, 16384};
// Every phone supports textures of this size.
constexpr int LargestTexture = 4096;

// Whether the area is within the clip and does not even touch its edges.
bool IsInside(const SDL_Rect& area, const SDL_Rect& clip)
{
    return !SDL_RectEmpty(&area) && area.x > clip.x && area.y > clip.y && area.x + area.w < clip.x + clip.w &&
           area.y + area.h < clip.y + clip.h;
}

// Replaces a texture that is too small. The new one is larger than necessary, so that it can be reused while the
// picture grows.
void MakeRoom(Renderer& renderer, Snapshot& snapshot, const SDL_Rect& area)
{
    if (SDL_RectEmpty(&area) ||
        (snapshot.Texture && area.w <= snapshot.Texture->Width && area.h <= snapshot.Texture->Height))
        return;
    constexpr int step = 64;
    // Freed first, so that the new texture can reuse the memory.
    snapshot.Texture.reset();
    snapshot.Texture = renderer.MakeTexture((area.w + step - 1) / step * step, (area.h + step - 1) / step * step);
}
}

bool Canvas::TakeSnapshot(Snapshot& snapshot, bool isWhole, const std::function<void()>& draw)
{
    const Pen before = _pen;
    const bool wasEmpty = _isEmpty;
    const bool wasTaking = _isTakingSnapshot;
    const SDL_Rect solidBefore = _solid;
    Texture* const target = _renderer.Target();

    _measured = SDL_Rect{};
    _pen.Opacity = 1;
    _pen.IsOneTimeUse = isWhole;
    _pen.Clip = Everywhere;
    draw();
    SDL_Rect area = *_measured;
    _measured.reset();
    // Of something that slides in from outside, only the visible part is drawn. This spreads the work over several
    // frames.
    const bool isCut = !isWhole && !IsInside(area, before.Clip);
    if (isCut)
        area = Intersect(area, before.Clip);

    if (area.w > LargestTexture || area.h > LargestTexture)
    {
        _pen = before;
        return false;
    }
    MakeRoom(_renderer, snapshot, area);
    snapshot.Area = area;
    snapshot.CutBy = isCut ? std::optional(before.Clip) : std::nullopt;
    snapshot.ToPixels = before.ToPixels;
    snapshot.IsGrey = before.IsGrey;
    snapshot.ContentId = ++_lastContentId;
    if (snapshot.Texture && !SDL_RectEmpty(&area))
    {
        _renderer.SetTarget(snapshot.Texture.get());
        _renderer.Clear({0, 0, 0, 0});
        _isTakingSnapshot = true;
        _isEmpty = true;
        _solid = {};
        _pen.ToPixels.Origin -= Vec2{float(area.x), float(area.y)};
        _pen.Clip = {0, 0, area.w, area.h};
        draw();
        snapshot.Solid = _solid;
        _renderer.SetTarget(target);
    }
    _isEmpty = wasEmpty;
    _solid = solidBefore;
    _isTakingSnapshot = wasTaking;
    _pen = before;
    if (_isTakingSnapshot)
        _renderer.SetClip(_pen.Clip);
    return true;
}

void Canvas::SnapToPixel(Vec2 corner)
{
    const Vec2 place = _pen.ToPixels * corner;
    _pen.ToPixels.Origin += Vec2{std::round(place.X), std::round(place.Y)} - place;
}

void Canvas::MeasurePicture(const Rect& area)
{
    Quad corners{};
    for (size_t i = 0; i < 4; ++i)
    {
        const Vec2 place = _pen.ToPixels * Vec2{i % 2 ? area.Right() : area.X, i / 2 ? area.Top() : area.Y};
        corners[i].position = {place.X, place.Y};
    }
    Measure(corners);
}

void Canvas::Measure(std::span<const SDL_Vertex> vertices)
{
    float left = INFINITY;
    float top = INFINITY;
    float right = -INFINITY;
    float bottom = -INFINITY;
    for (const SDL_Vertex& vertex : vertices)
    {
        left = std::min(left, vertex.position.x);
        top = std::min(top, vertex.position.y);
        right = std::max(right, vertex.position.x);
        bottom = std::max(bottom, vertex.position.y);
    }
    // One more pixel on each side, because edges may later be rounded to the nearest pixel.
    const int x = int(std::floor(left)) - 1;
    const int y = int(std::floor(top)) - 1;
    const SDL_Rect area{x, y, int(std::ceil(right)) + 1 - x, int(std::ceil(bottom)) + 1 - y};
    SDL_Rect seen{};
    if (SDL_IntersectRect(&area, &_pen.Clip, &seen))
        SDL_UnionRect(&seen, &*_measured, &*_measured);
}

bool Canvas::CanReuse(const Snapshot& snapshot) const
{
    const Transform& now = _pen.ToPixels;
    const Transform& then = snapshot.ToPixels;
    const float difference = std::abs(now.XX - then.XX) + std::abs(now.XY - then.XY) + std::abs(now.YX - then.YX) +
                             std::abs(now.YY - then.YY);
    const bool isSamePart =
        !snapshot.CutBy || (now.Origin == then.Origin && SDL_RectEquals(&*snapshot.CutBy, &_pen.Clip));
    return difference < 0.0005f && isSamePart && snapshot.IsGrey == _pen.IsGrey;
}

void Canvas::DrawSnapshot(const Snapshot& snapshot)
{
    const SDL_Color color = ToVertexColor(Color{1, 1, 1, _pen.Opacity});
    if (!snapshot.Texture || SDL_RectEmpty(&snapshot.Area) || !color.a)
        return;
    const Vec2 movement = _pen.ToPixels.Origin - snapshot.ToPixels.Origin;
    const float left = float(snapshot.Area.x) + std::round(movement.X);
    const float top = float(snapshot.Area.y) + std::round(movement.Y);
    const float right = left + float(snapshot.Area.w);
    const float bottom = top + float(snapshot.Area.h);
    const float width = float(snapshot.Area.w) / float(snapshot.Texture->Width);
    const float height = float(snapshot.Area.h) / float(snapshot.Texture->Height);
    const Quad corners{
        {{{left, top}, color, {0, 0}},
         {{right, top}, color, {width, 0}},
         {{left, bottom}, color, {0, height}},
         {{right, bottom}, color, {width, height}}}};
    SubmitQuad(*snapshot.Texture, corners, {snapshot.Solid}, snapshot.ContentId);
}
