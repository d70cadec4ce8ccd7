#pragma once

#include "engine/drawing/Renderer.h"

#include <cstdint>
#include <span>
#include <vector>

// If an opaque area is smaller than this, drawing below it is cheaper than drawing around it.
constexpr int64_t MinUsefulSolidPixels = 20'000;

// Covers all areas that were added with a few rectangles.
class ChangedArea
{
public:
    void Add(SDL_Rect area);
    void Clear() { _rects.clear(); }
    const std::vector<SDL_Rect>& Rects() const { return _rects; }

private:
    std::vector<SDL_Rect> _rects;
};

// What the window shows. Everything is first noted and compared with the last picture: filling pixels is the whole cost
// of drawing, so only places where something has changed are filled again.
class WindowPicture
{
public:
    explicit WindowPicture(Renderer& renderer) : _renderer(renderer) {}

    void Begin(SDL_Rect window);
    // The contentId distinguishes what the same texture has held at different times.
    void Add(
        Texture* texture, uint32_t contentId, std::span<const SDL_Vertex> vertices, std::span<const int> indices,
        const SDL_Rect& clip, bool isOpaque);
    // Draws at least what has changed. Returns false if the window already shows all of it.
    bool Finish();
    // Call this when the window has lost its picture: the next one is then drawn completely.
    void Invalidate() { _last = {}; }

private:
    struct DrawCall
    {
        // Two calls with the same hash leave the same pixels.
        uint64_t Hash = 0;
        ::Texture* Texture = nullptr;
        SDL_Rect Clip{};
        SDL_Rect Area{};
        // Where nothing shines through.
        SDL_Rect Solid{};
        uint32_t Vertex = 0;
        uint32_t VertexCount = 0;
        uint32_t Index = 0;
        uint32_t IndexCount = 0;
        bool IsOpaque = false;
        bool IsBox = false;
    };
    struct Picture
    {
        SDL_Rect Window{};
        std::vector<DrawCall> DrawCalls;
        std::vector<SDL_Vertex> Vertices;
        std::vector<int> Indices;
    };

    void FindChanges();
    void MarkChanged(const Picture& picture, const DrawCall& call);
    // Repeats the draw calls before this index, within the area.
    void Draw(const SDL_Rect& area, size_t end) const;

    Renderer& _renderer;
    Picture _now;
    Picture _last;
    ChangedArea _changes;
};
