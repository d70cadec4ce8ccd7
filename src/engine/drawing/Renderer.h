#pragma once

#include "engine/drawing/PixelValues.h"

#include <cstdint>
#include <memory>
#include <SDL2/SDL_render.h>
#include <span>
#include <vector>

// Pixels to draw with and to draw into, their colours multiplied by their alpha.
class Texture
{
public:
    Texture(int width, int height) : Width(width), Height(height) {}
    virtual ~Texture() = default;
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    // Four bytes each, red first, row after row.
    virtual void Update(const SDL_Rect& area, const void* pixels) = 0;

    const int Width;
    const int Height;
};

// Fills triangles, in pixels from the upper left corner.
class Renderer
{
public:
    virtual ~Renderer() = default;

    // The pixels are as in Texture::Update. Without any it shows nothing, or what was there before.
    virtual std::unique_ptr<Texture> MakeTexture(int width, int height, PixelValues pixels = {}) = 0;
    // In pixels.
    virtual SDL_Rect WindowArea() const = 0;
    // The window keeps what was drawn: only what changes must be drawn again.
    virtual bool KeepsWindow() const = 0;

    // Where everything goes from now on, all of it uncut; null is the window. A texture lives longer than that.
    virtual void SetTarget(Texture* target) = 0;
    virtual Texture* Target() const = 0;
    virtual void SetClip(const SDL_Rect& clip) = 0;
    // Within the clip.
    virtual void Clear(SDL_Color color) = 0;
    // A texture is tinted by one colour, the same at all corners. What replaces the pixels below is drawn faster.
    virtual void Draw(
        Texture* texture, std::span<const SDL_Vertex> vertices, std::span<const int> indices, bool replaces) = 0;

    // Of the window; four bytes each, red first, the top row first. Beyond its edges they are undefined.
    virtual std::vector<uint32_t> ReadPixels(const SDL_Rect& area) = 0;
    virtual void Present() = 0;
    // After a graphics card has lost its memory.
    virtual void Forget() {}
};
