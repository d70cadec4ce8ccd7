#pragma once

#include "engine/drawing/DriverTiles.h"

#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <SDL2/SDL_render.h>
#include <span>
#include <vector>

class GlRenderer;

// Pixels in the memory of the graphics card, their colours multiplied by their alpha.
class Texture
{
public:
    Texture(GlRenderer& renderer, int width, int height);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    // Four bytes each, red first, row after row.
    void Update(const SDL_Rect& area, const void* pixels);

    const int Width;
    const int Height;
    // Mixes neighbouring pixels, as what is scaled or turned needs it. Without, drawing takes two thirds of the time.
    bool IsSmooth = false;

private:
    friend class GlRenderer;

    GlRenderer& _renderer;
    unsigned _name = 0;
};

// Fills triangles with OpenGL ES 2, in pixels from the upper left corner. SDL's own renderer would do, but its shaders
// take twice as long where the processor draws.
class GlRenderer
{
public:
    // Null when the machine cannot draw; SDL tells why.
    static std::unique_ptr<GlRenderer> TryCreate(SDL_Window& window);
    GlRenderer(SDL_Window& window, SDL_GLContext context);
    ~GlRenderer();
    GlRenderer(const GlRenderer&) = delete;
    GlRenderer& operator=(const GlRenderer&) = delete;

    // There is no graphics card.
    bool IsProcessor() const { return _isProcessor; }
    // In pixels.
    SDL_Rect WindowArea() const;

    // Where everything goes from now on, all of it uncut; null is the window.
    void SetTarget(Texture* target);
    Texture* Target() const { return _target; }
    void SetClip(const SDL_Rect& clip);
    // Within the clip.
    void Clear(SDL_Color color);
    // The colours of the corners tint the texture, if there is one. What replaces the pixels below is drawn faster.
    void Draw(Texture* texture, std::span<const SDL_Vertex> vertices, std::span<const int> indices, bool replaces);

    // Of the window; four bytes each, red first, the top row first.
    std::vector<uint32_t> ReadPixels(const SDL_Rect& area);
    void Present();
    // After the graphics card has lost its memory.
    void ForgetShaders();

private:
    friend class Texture;

    enum class Shader
    {
        Color,
        Picture,
        TintedPicture,
    };
    // What neighbouring triangles must share to be drawn together.
    struct Brush
    {
        Texture* Picture = nullptr;
        Shader Kind = Shader::Color;
        bool Replaces = false;
        bool IsOfBoxes = false;

        bool operator==(const Brush&) const = default;
    };

    void Gather(const Brush& brush, std::span<const SDL_Vertex> corners, std::span<const int> indices);
    void KeepBoxesFast(const SDL_Rect& area, bool isBox);
    // Draws what has gathered. Every other call of OpenGL follows it, since a process may have several windows.
    void Flush();
    SDL_Rect TargetArea() const;
    void ApplyArea() const;
    unsigned ProgramOf(Shader kind);

    SDL_Window& _window;
    SDL_GLContext _context;
    bool _isProcessor = false;
    unsigned _frameBuffer = 0;
    std::array<unsigned, 3> _programs{};
    Texture* _target = nullptr;
    std::optional<SDL_Rect> _clip;
    Brush _brush;
    std::vector<SDL_Vertex> _triangles;
    DriverTiles _tiles;
};
