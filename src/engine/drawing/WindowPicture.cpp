#include "engine/drawing/WindowPicture.h"

#include "engine/drawing/Boxes.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <utility>

namespace
{
uint64_t Mix(uint64_t hash, const void* data, size_t size)
{
    const char* bytes = static_cast<const char*>(data);
    for (size_t i = 0; i < size; i += 4)
    {
        uint32_t part;
        std::memcpy(&part, bytes + i, 4);
        hash = (hash ^ part) * 0x9E3779B97F4A7C15;
        hash ^= hash >> 32;
    }
    return hash;
}
}

void ChangedArea::Add(SDL_Rect area)
{
    // Each rectangle is redrawn separately, which costs about as much as filling this many pixels for nothing.
    constexpr int64_t costOfOne = 10'000;
    for (size_t i = 0; i < _rects.size();)
    {
        SDL_Rect both;
        SDL_UnionRect(&_rects[i], &area, &both);
        if (Pixels(both) > Pixels(_rects[i]) + Pixels(area) + costOfOne)
        {
            ++i;
            continue;
        }
        area = both;
        _rects[i] = _rects.back();
        _rects.pop_back();
        // The larger rectangle may now be close to others, so all are compared again.
        i = 0;
    }
    _rects.push_back(area);
}

void WindowPicture::Begin(SDL_Rect window)
{
    _now.Window = window;
    _now.Strokes.clear();
    _now.Vertices.clear();
    _now.Indices.clear();
}

void WindowPicture::Add(
    Texture* texture, uint32_t content, std::span<const SDL_Vertex> vertices, std::span<const int> indices,
    const SDL_Rect& clip, bool isOpaque)
{
    Stroke stroke;
    const SDL_Rect area = Around(vertices);
    if (!SDL_IntersectRect(&area, &clip, &stroke.Area))
        return;
    stroke.Look = Mix(content, &texture, sizeof texture);
    stroke.Look = Mix(stroke.Look, &clip, sizeof clip);
    stroke.Look = Mix(stroke.Look, vertices.data(), vertices.size_bytes());
    stroke.Look = Mix(stroke.Look, indices.data(), indices.size_bytes());
    stroke.Texture = texture;
    stroke.Clip = clip;
    stroke.Vertex = uint32_t(_now.Vertices.size());
    stroke.VertexCount = uint32_t(vertices.size());
    stroke.Index = uint32_t(_now.Indices.size());
    stroke.IndexCount = uint32_t(indices.size());
    stroke.IsOpaque = isOpaque;
    stroke.IsBox = IsBox(vertices);
    if (isOpaque)
        stroke.Solid = Common(FilledBy(vertices), clip);
    _now.Strokes.push_back(stroke);
    _now.Vertices.insert(_now.Vertices.end(), vertices.begin(), vertices.end());
    _now.Indices.insert(_now.Indices.end(), indices.begin(), indices.end());
}

// Where the same draw calls come in the same order, the pixels are the same.
void WindowPicture::FindChanges()
{
    constexpr size_t farthest = 64;
    size_t last = 0;
    for (const Stroke& stroke : _now.Strokes)
    {
        const size_t end = std::min(_last.Strokes.size(), last + farthest);
        size_t same = last;
        while (same < end && _last.Strokes[same].Look != stroke.Look)
            ++same;
        if (same == end)
        {
            MarkChanged(_now, stroke);
            continue;
        }
        for (; last < same; ++last)
            MarkChanged(_last, _last.Strokes[last]);
        ++last;
    }
    for (; last < _last.Strokes.size(); ++last)
        MarkChanged(_last, _last.Strokes[last]);
}

void WindowPicture::MarkChanged(const Picture& picture, const Stroke& stroke)
{
    // A long diagonal line touches little of the rectangle around it, so large shapes are marked triangle by triangle.
    constexpr int64_t smallArea = 20'000;
    if (stroke.IsBox || Pixels(stroke.Area) < smallArea)
        return _changes.Add(stroke.Area);
    for (uint32_t i = stroke.Index; i < stroke.Index + stroke.IndexCount; i += 3)
    {
        const auto corner = [&](uint32_t index)
        { return picture.Vertices[stroke.Vertex + uint32_t(picture.Indices[index])]; };
        const SDL_Rect area = Around(std::array{corner(i), corner(i + 1), corner(i + 2)});
        SDL_Rect seen;
        if (SDL_IntersectRect(&area, &stroke.Area, &seen))
            _changes.Add(seen);
    }
}

bool WindowPicture::Finish()
{
    _changes.Clear();
    if (SDL_RectEquals(&_now.Window, &_last.Window))
        FindChanges();
    else
        _changes.Add(_now.Window);
    const bool hasChanged = !_changes.Rects().empty();
    // Graphics cards alternate between several buffers, so each picture must be complete.
    if (hasChanged && !_renderer.KeepsWindow())
        Draw(_now.Window, _now.Strokes.size());
    else
        for (const SDL_Rect& area : _changes.Rects())
            Draw(area, _now.Strokes.size());
    std::swap(_now, _last);
    return hasChanged;
}

// What lies below something opaque is never seen, so the draw calls before it are repeated only beside it.
void WindowPicture::Draw(const SDL_Rect& area, size_t end) const
{
    const auto hidesMuch = [&](const Stroke& stroke)
    { return Pixels(Common(stroke.Solid, area)) >= std::min(Pixels(area), SolidPixelsWorthKnowing); };
    size_t first = end;
    bool isEmpty = true;
    while (first > 0 && isEmpty)
        isEmpty = !hidesMuch(_now.Strokes[--first]);
    if (isEmpty)
    {
        _renderer.SetClip(area);
        _renderer.Clear({0, 0, 0, 255});
    }
    else
        for (const SDL_Rect& rest : Beside(area, Common(_now.Strokes[first].Solid, area)))
            if (Pixels(rest) > 0)
                Draw(rest, first);
    for (; first < end; ++first)
    {
        const Stroke& stroke = _now.Strokes[first];
        if (Pixels(Common(stroke.Area, area)) == 0)
            continue;
        _renderer.SetClip(Common(stroke.Clip, area));
        // In an empty place, replacing gives the same colours as blending and is faster.
        _renderer.Draw(
            stroke.Texture, {&_now.Vertices[stroke.Vertex], stroke.VertexCount},
            {&_now.Indices[stroke.Index], stroke.IndexCount}, stroke.IsOpaque || isEmpty);
        isEmpty = false;
    }
}
