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

    // The pixels are as in Texture::Update. Without any, the texture's content is undefined.
    virtual std::unique_ptr<Texture> MakeTexture(int width, int height, PixelValues pixels = {}) = 0;
    // In pixels.
    virtual SDL_Rect WindowArea() const = 0;
    // Whether the window keeps its picture, so that only changes must be drawn.
    virtual bool KeepsWindowContent() const = 0;

    // Everything is drawn into this texture from now on, without a clip; null means the window. The texture must exist
    // until another target is set.
    virtual void SetTarget(Texture* target) = 0;
    virtual Texture* Target() const = 0;
    virtual void SetClip(const SDL_Rect& clip) = 0;
    // Fills only the area within the clip.
    virtual void Clear(SDL_Color color) = 0;
    // A texture can be tinted, but only with the same colour at all corners. Replacing the pixels below is faster than
    // blending.
    virtual void Draw(
        Texture* texture, std::span<const SDL_Vertex> vertices, std::span<const int> indices, bool replaces) = 0;

    // Reads from the window: four bytes per pixel, red first, starting with the top row. Pixels outside the window are
    // undefined.
    virtual std::vector<uint32_t> ReadPixels(const SDL_Rect& area) = 0;
    virtual void Present() = 0;
    // Call this after the graphics card has lost its memory.
    virtual void HandleDeviceLoss() {}
};
