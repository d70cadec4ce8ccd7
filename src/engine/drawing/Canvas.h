#pragma once

#include "engine/drawing/Boxes.h"
#include "engine/drawing/pictures/PictureTextures.h"
#include "engine/drawing/shapes/LineMesh.h"
#include "engine/drawing/text/TextLayout.h"
#include "engine/drawing/text/WordTextures.h"
#include "engine/drawing/WindowPicture.h"

#include <array>
#include <filesystem>
#include <functional>
#include <optional>
#include <span>

// What a part of the scene looked like, kept in a texture.
struct Snapshot
{
    std::unique_ptr<::Texture> Texture;
    // Where it stood in the window, and how the canvas was placed then.
    SDL_Rect Area{};
    Transform ToPixels;
    bool IsGrey = false;
    // Where it was cut off; it can neither move nor be seen elsewhere then.
    std::optional<SDL_Rect> Cut;
    // The part of the texture where nothing shines through.
    SDL_Rect Solid{};
    // Tells it from what the texture has held before.
    uint32_t Content = 0;
};

// Draws in canvas units with y up, each node within the place of its parent.
class Canvas
{
public:
    Canvas(Renderer& renderer, PictureLoader& pictures, Fonts& fonts);

    // Starts a new picture. The size is that of the whole screen; its middle is the origin.
    void Begin(Vec2 size);
    // Brings it into the window. False when the window shows the same already.
    bool Finish();
    // The window has lost what it showed: the next picture is drawn as a whole.
    void Refresh() { _window.Forget(); }
    // Writes the finished picture as a PNG file; before it is presented.
    bool Save(const std::filesystem::path& file);
    // Graphics cards of phones may lose their memory.
    void Forget();

    // Where and how strongly things are drawn.
    struct Pen
    {
        Transform ToPixels;
        float Opacity = 1;
        // In pixels.
        SDL_Rect Clip{};
        bool IsGrey = false;
        // Into a snapshot that stays as it is for long: its pictures are needed but once.
        bool IsPassing = false;
    };

    // While it lives, everything is drawn within this place of the present one.
    class Within
    {
    public:
        Within(Canvas& canvas, const Transform& transform, float opacity = 1, bool isGrey = false)
            : _canvas(canvas),
              _before(canvas._pen)
        {
            canvas._pen.ToPixels = _before.ToPixels * transform;
            canvas._pen.Opacity = _before.Opacity * opacity;
            canvas._pen.IsGrey = _before.IsGrey || isGrey;
        }
        ~Within() { _canvas.SetPen(_before); }
        Within(const Within&) = delete;
        Within& operator=(const Within&) = delete;

    private:
        Canvas& _canvas;
        const Pen _before;
    };

    // Cuts off what lies outside, until the present Within ends.
    void Clip(const Rect& area);

    // The area is the picture's box; its shadow may lie outside. A panel keeps its corners, times the corner scale.
    void DrawPicture(const Picture& picture, const Rect& area, Color tint = {});
    void DrawPanel(const Picture& picture, const Rect& area, Color tint = {}, float cornerScale = 1);

    void FillRect(const Rect& area, Color color);
    void DrawLine(std::span<const Vec2> points, float width, Color from, Color to, bool isClosed = false);
    // Degrees clockwise from the top.
    void DrawArc(Vec2 middle, float radius, float from, float to, float width, Color color);

    // The outline is a rim around the letters, in canvas units.
    void DrawText(const TextLayout& text, Color color, float outline = 0, Color outlineColor = {});

    // Moves everything by a part of a pixel, so that the corner lies between pixels, until the present Within ends.
    void Settle(Vec2 corner);

    // Keeps what the function draws in a texture instead of showing it: all of it, or only what is seen now. False when
    // it is too large for that.
    bool Take(Snapshot& snapshot, bool isWhole, const std::function<void()>& draw);
    // False when the node has been turned or scaled since, or shows another part: the snapshot must be taken again.
    bool Fits(const Snapshot& snapshot) const;
    void DrawSnapshot(const Snapshot& snapshot);

    // Nothing can be seen of what is drawn now.
    bool IsAllCut() const { return SDL_RectEmpty(&_pen.Clip); }

    // While only the size of a snapshot is found out, nothing is drawn.
    bool IsMeasuring() const { return _measured.has_value(); }

private:
    float Scale() const;
    // The colour as the pen puts it down.
    Color Inked(Color color) const;
    // Things outside cost nothing, not even the loading of their pictures.
    bool IsSeen(const Rect& area) const;
    bool IsUpright() const;
    void SetPen(const Pen& pen);
    void SetClip(const SDL_Rect& clip);

    void DrawTexture(const PictureTexture& texture, const Rect& area, Color tint);
    void DrawWords(const TextLayout& text, Color color, float outline, bool isTinted);
    // A large solid part is drawn apart from the rest: it hides what lies below, and may be a plain colour.
    void SubmitQuad(Texture& texture, const Quad& corners, const SolidPart& solid, uint32_t content = 0);
    // An opaque thing replaces what lies below, which is faster than mixing.
    void Submit(
        Texture* texture, std::span<const SDL_Vertex> vertices, std::span<const int> indices, bool isOpaque,
        uint32_t content = 0);
    void Measure(std::span<const SDL_Vertex> vertices);
    void MeasurePicture(const Rect& area);

    Renderer& _renderer;
    PictureTextures _pictures;
    WordTextures _words;
    WindowPicture _window;
    uint32_t _contents = 0;

    Pen _pen;
    // Pixels for each canvas unit of a node that is not scaled.
    float _unit = 1;
    // What is drawn goes into the texture of a snapshot, and whether something has.
    bool _isTaking = false;
    bool _isEmpty = true;
    SDL_Rect _solid{};
    std::optional<SDL_Rect> _measured;
    // Kept for their memory.
    Mesh _mesh;
    std::vector<Vec2> _path;
    std::vector<Vec2> _arc;
};
