#include "engine/drawing/WindowPicture.h"

#include "engine/drawing/Boxes.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <utility>

namespace
{
uint64_t AddToHash(uint64_t hash, const void* data, size_t size)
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
        if (CountPixels(both) > CountPixels(_rects[i]) + CountPixels(area) + costOfOne)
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
    _now.DrawCalls.clear();
    _now.Vertices.clear();
    _now.Indices.clear();
}

void WindowPicture::Add(
    Texture* texture, uint32_t contentId, std::span<const SDL_Vertex> vertices, std::span<const int> indices,
    const SDL_Rect& clip, bool isOpaque)
{
    DrawCall call;
    const SDL_Rect area = BoundingBox(vertices);
    if (!SDL_IntersectRect(&area, &clip, &call.Area))
        return;
    call.Hash = AddToHash(contentId, &texture, sizeof texture);
    call.Hash = AddToHash(call.Hash, &clip, sizeof clip);
    call.Hash = AddToHash(call.Hash, vertices.data(), vertices.size_bytes());
    call.Hash = AddToHash(call.Hash, indices.data(), indices.size_bytes());
    call.Texture = texture;
    call.Clip = clip;
    call.Vertex = uint32_t(_now.Vertices.size());
    call.VertexCount = uint32_t(vertices.size());
    call.Index = uint32_t(_now.Indices.size());
    call.IndexCount = uint32_t(indices.size());
    call.IsOpaque = isOpaque;
    call.IsBox = IsBox(vertices);
    if (isOpaque)
        call.Solid = Intersect(FilledArea(vertices), clip);
    _now.DrawCalls.push_back(call);
    _now.Vertices.insert(_now.Vertices.end(), vertices.begin(), vertices.end());
    _now.Indices.insert(_now.Indices.end(), indices.begin(), indices.end());
}

// Where the same draw calls come in the same order, the pixels are the same.
void WindowPicture::FindChanges()
{
    constexpr size_t farthest = 64;
    size_t last = 0;
    for (const DrawCall& call : _now.DrawCalls)
    {
        const size_t end = std::min(_last.DrawCalls.size(), last + farthest);
        size_t same = last;
        while (same < end && _last.DrawCalls[same].Hash != call.Hash)
            ++same;
        if (same == end)
        {
            MarkChanged(_now, call);
            continue;
        }
        for (; last < same; ++last)
            MarkChanged(_last, _last.DrawCalls[last]);
        ++last;
    }
    for (; last < _last.DrawCalls.size(); ++last)
        MarkChanged(_last, _last.DrawCalls[last]);
}

void WindowPicture::MarkChanged(const Picture& picture, const DrawCall& call)
{
    // A long diagonal line touches little of the rectangle around it, so large shapes are marked triangle by triangle.
    constexpr int64_t smallArea = 20'000;
    if (call.IsBox || CountPixels(call.Area) < smallArea)
        return _changes.Add(call.Area);
    for (uint32_t i = call.Index; i < call.Index + call.IndexCount; i += 3)
    {
        const auto corner = [&](uint32_t index)
        { return picture.Vertices[call.Vertex + uint32_t(picture.Indices[index])]; };
        const SDL_Rect area = BoundingBox(std::array{corner(i), corner(i + 1), corner(i + 2)});
        SDL_Rect seen;
        if (SDL_IntersectRect(&area, &call.Area, &seen))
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
    if (hasChanged && !_renderer.KeepsWindowContent())
        Draw(_now.Window, _now.DrawCalls.size());
    else
        for (const SDL_Rect& area : _changes.Rects())
            Draw(area, _now.DrawCalls.size());
    std::swap(_now, _last);
    return hasChanged;
}

// What lies below something opaque is never seen, so the draw calls before it are repeated only beside it.
void WindowPicture::Draw(const SDL_Rect& area, size_t end) const
{
    const auto hidesMuch = [&](const DrawCall& call)
    { return CountPixels(Intersect(call.Solid, area)) >= std::min(CountPixels(area), MinUsefulSolidPixels); };
    size_t first = end;
    bool isEmpty = true;
    while (first > 0 && isEmpty)
        isEmpty = !hidesMuch(_now.DrawCalls[--first]);
    if (isEmpty)
    {
        _renderer.SetClip(area);
        _renderer.Clear({0, 0, 0, 255});
    }
    else
        for (const SDL_Rect& rest : Subtract(area, Intersect(_now.DrawCalls[first].Solid, area)))
            if (CountPixels(rest) > 0)
                Draw(rest, first);
    for (; first < end; ++first)
    {
        const DrawCall& call = _now.DrawCalls[first];
        if (CountPixels(Intersect(call.Area, area)) == 0)
            continue;
        _renderer.SetClip(Intersect(call.Clip, area));
        // In an empty place, replacing gives the same colours as blending and is faster.
        _renderer.Draw(
            call.Texture, {&_now.Vertices[call.Vertex], call.VertexCount}, {&_now.Indices[call.Index], call.IndexCount},
            call.IsOpaque || isEmpty);
        isEmpty = false;
    }
}
