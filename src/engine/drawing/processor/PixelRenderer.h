#pragma once

#include "engine/drawing/processor/PixelRows.h"
#include "engine/drawing/Renderer.h"

#include <optional>

// Draws where there is no graphics card. Most of what the game shows are upright rectangles, and these go row by row
// through PixelRows: that takes a third of the time that OpenGL's driver for the processor needs.
class PixelRenderer : public Renderer
{
public:
    // The window must have a surface.
    explicit PixelRenderer(SDL_Window& window) : _window(window) {}

    std::unique_ptr<Texture> MakeTexture(int width, int height, PixelValues pixels) override;
    SDL_Rect WindowArea() const override;
    bool KeepsWindowContent() const override { return true; }

    void SetTarget(Texture* target) override;
    Texture* Target() const override { return _target; }
    void SetClip(const SDL_Rect& clip) override { _clip = clip; }
    void Clear(SDL_Color color) override;
    void Draw(
        Texture* texture, std::span<const SDL_Vertex> vertices, std::span<const int> indices, bool replaces) override;

    std::vector<uint32_t> ReadPixels(const SDL_Rect& area) override;
    void Present() override;

private:
    // Four bytes each, blue first: as desktops want them.
    struct Pixels : Texture
    {
        Pixels(int width, int height, PixelValues values) : Texture(width, height), Values(std::move(values)) {}
        void Update(const SDL_Rect& area, const void* pixels) override;
        uint32_t* Row(int y) { return Values.data() + size_t(y) * size_t(Width); }

        PixelValues Values;
    };

    // The pixels of the window, or a separate surface if the display uses another format.
    SDL_Surface& Screen();
    // A row of the texture or window that is currently drawn into.
    uint32_t* Row(int y);
    // The part of it that may be drawn into. In the window, that part then counts as changed.
    SDL_Rect AreaToDraw();
    void FillBox(std::span<const SDL_Vertex> box, Pixels* texture, bool replaces);
    void FillTriangle(const SDL_Vertex& a, const SDL_Vertex& b, const SDL_Vertex& c, Pixels* texture, bool replaces);
    // A stretch of texels from a row, which is mixed from two rows if y lies between them. Beyond the texture, the
    // texels at its edge are repeated.
    const uint32_t* Texels(Pixels& texture, int32_t y, int from, int to);
    static void DrawRow(uint32_t* to, const uint32_t* row, uint32_t tint, int count, bool replaces);
    static void DrawColor(uint32_t* to, uint32_t color, int count, bool replaces);

    SDL_Window& _window;
    std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> _screen{nullptr, SDL_FreeSurface};
    Pixels* _target = nullptr;
    std::optional<SDL_Rect> _clip;
    // The part of the window that was drawn since it was last presented.
    SDL_Rect _changed{};
    // Kept only to reuse their memory.
    std::vector<uint32_t> _texels;
    std::vector<uint32_t> _row;
};
