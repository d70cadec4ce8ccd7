#pragma once

#include "engine/drawing/Renderer.h"

#include <array>
#include <optional>

// Draws with a graphics card, in OpenGL ES 2. SDL's own renderer would do, but it cannot fade a group of things.
class GlRenderer : public Renderer
{
public:
    // Null without OpenGL, or when it draws with the processor although a card is needed.
    static std::unique_ptr<GlRenderer> TryCreate(SDL_Window& window, bool needsCard);
    GlRenderer(SDL_Window& window, SDL_GLContext context);
    ~GlRenderer() override;
    GlRenderer(const GlRenderer&) = delete;
    GlRenderer& operator=(const GlRenderer&) = delete;

    std::unique_ptr<Texture> MakeTexture(int width, int height, PixelValues pixels) override;
    SDL_Rect WindowArea() const override;
    // Graphics cards alternate between several buffers.
    bool KeepsWindowContent() const override { return false; }

    void SetTarget(Texture* target) override;
    Texture* Target() const override { return _target; }
    void SetClip(const SDL_Rect& clip) override;
    void Clear(SDL_Color color) override;
    void Draw(
        Texture* texture, std::span<const SDL_Vertex> vertices, std::span<const int> indices, bool replaces) override;

    std::vector<uint32_t> ReadPixels(const SDL_Rect& area) override;
    void Present() override;
    void HandleDeviceLoss() override;

private:
    // A texture in the memory of the graphics card.
    struct CardTexture : Texture
    {
        CardTexture(GlRenderer& renderer, int width, int height, const void* pixels);
        ~CardTexture() override;
        void Update(const SDL_Rect& area, const void* pixels) override;

        GlRenderer& Renderer;
        unsigned Name = 0;
    };

    enum class Shader
    {
        Color,
        Picture,
        TintedPicture,
    };
    // What consecutive triangles must have in common to be drawn in one call.
    struct Brush
    {
        const CardTexture* Picture = nullptr;
        Shader Kind = Shader::Color;
        bool Replaces = false;

        bool operator==(const Brush&) const = default;
    };

    // Draws the collected triangles. Call this before any other OpenGL function: it also switches to this window, since
    // a process may have several.
    void Flush();
    SDL_Rect TargetArea() const;
    void ApplyArea() const;
    unsigned ProgramOf(Shader kind);

    SDL_Window& _window;
    SDL_GLContext _context;
    unsigned _frameBuffer = 0;
    std::array<unsigned, 3> _programs{};
    CardTexture* _target = nullptr;
    std::optional<SDL_Rect> _clip;
    Brush _brush;
    std::vector<SDL_Vertex> _triangles;
};
