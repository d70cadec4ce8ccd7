#pragma once

#include "engine/drawing/Renderer.h"

#include <cstdint>
#include <span>
#include <vector>

// Below a smaller opaque place it is cheaper to draw than to go around it.
constexpr int64_t SolidPixelsWorthKnowing = 20'000;

// Few rectangles that cover what was added.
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
    // The content tells apart what a texture has held one after the other.
    void Add(
        Texture* texture, uint32_t content, std::span<const SDL_Vertex> vertices, std::span<const int> indices,
        const SDL_Rect& clip, bool isOpaque);
    // False when the window shows all of this already.
    bool Finish();
    // The window shows something else now.
    void Forget() { _last = {}; }

private:
    struct Stroke
    {
        // Two strokes with the same look leave the same pixels.
        uint64_t Look = 0;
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
        std::vector<Stroke> Strokes;
        std::vector<SDL_Vertex> Vertices;
        std::vector<int> Indices;
    };

    void FindChanges();
    void MarkChanged(const Picture& picture, const Stroke& stroke);
    // The strokes before the end.
    void Draw(const SDL_Rect& area, size_t end) const;

    Renderer& _renderer;
    Picture _now;
    Picture _last;
    ChangedArea _changes;
};
