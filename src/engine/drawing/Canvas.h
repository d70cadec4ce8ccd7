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
    // Where it was in the window, and how the canvas was transformed then.
    SDL_Rect Area{};
    Transform ToPixels;
    bool IsGrey = false;
    // The clip that cut off a part, if any. Such a snapshot fits only the same place and the same clip.
    std::optional<SDL_Rect> CutBy;
    // The part of the texture where nothing shines through.
    SDL_Rect Solid{};
    // Distinguishes this content from what the texture held before.
    uint32_t ContentId = 0;
};

// Draws in canvas units, with y pointing up. Each node is drawn relative to its parent.
class Canvas
{
public:
    Canvas(Renderer& renderer, PictureLoader& pictures, Fonts& fonts);

    // Starts a new picture. The size is that of the whole screen; its middle is the origin.
    void Begin(Vec2 size);
    // Brings the picture into the window. Returns false if the window already shows the same.
    bool Finish();
    // Call this when the window has lost its content: the next picture is then drawn completely.
    void Refresh() { _window.Invalidate(); }
    // Writes the finished picture as a PNG file. Call this before the picture is presented.
    bool Save(const std::filesystem::path& file);
    // Call this when the graphics card has lost its memory, as happens on phones.
    void HandleDeviceLoss();

    // Where and how strongly things are drawn.
    struct Pen
    {
        Transform ToPixels;
        float Opacity = 1;
        // In pixels.
        SDL_Rect Clip{};
        bool IsGrey = false;
        // True while drawing into a long-lived snapshot, which needs the textures of its pictures only once.
        bool IsOneTimeUse = false;
    };

    // While this object exists, everything is drawn with this transform, relative to the current one.
    class PenScope
    {
    public:
        PenScope(Canvas& canvas, const Transform& transform, float opacity = 1, bool isGrey = false)
            : _canvas(canvas),
              _before(canvas._pen)
        {
            canvas._pen.ToPixels = _before.ToPixels * transform;
            canvas._pen.Opacity = _before.Opacity * opacity;
            canvas._pen.IsGrey = _before.IsGrey || isGrey;
        }
        ~PenScope() { _canvas.SetPen(_before); }
        PenScope(const PenScope&) = delete;
        PenScope& operator=(const PenScope&) = delete;

    private:
        Canvas& _canvas;
        const Pen _before;
    };

    // Cuts off everything outside the area, until the current PenScope ends.
    void Clip(const Rect& area);

    // The area is the picture's box; its shadow may extend beyond it. A panel is stretched only between its corners,
    // which are drawn at the corner scale.
    void DrawPicture(const Picture& picture, const Rect& area, Color tint = {});
    void DrawPanel(const Picture& picture, const Rect& area, Color tint = {}, float cornerScale = 1);
    // Fills the width with copies side by side, one of them in the middle.
    void DrawCopies(const Picture& picture, const Rect& area, Color tint = {});

    void FillRect(const Rect& area, Color color);
    void DrawLine(std::span<const Vec2> points, float width, Color from, Color to, LineEnds ends = LineEnds::Round);
    // Degrees clockwise from the top. A full circle has no ends.
    void DrawArc(
        Vec2 middle, float radius, float from, float to, float width, Color color, LineEnds ends = LineEnds::Round);

    // The outline is a rim around the letters, in canvas units.
    void DrawText(const TextLayout& text, Color color, float outline = 0, Color outlineColor = {});

    // Shifts everything by a fraction of a pixel, so that the corner falls on a pixel boundary, until the current
    // PenScope ends.
    void SnapToPixel(Vec2 corner);

    // Draws into a texture instead of showing it: either everything, or only the part that is visible now. Returns
    // false when that is too large for a texture.
    bool TakeSnapshot(Snapshot& snapshot, bool isWhole, const std::function<void()>& draw);
    // Whether the snapshot can still be used. It must be taken again once the node is rotated or scaled, or shows
    // another part.
    bool CanReuse(const Snapshot& snapshot) const;
    void DrawSnapshot(const Snapshot& snapshot);

    // Whether nothing that is drawn now can be visible.
    bool IsFullyClipped() const { return SDL_RectEmpty(&_pen.Clip); }

    // Whether only the size of a snapshot is being measured. Nothing is drawn meanwhile.
    bool IsMeasuring() const { return _measured.has_value(); }

private:
    float Scale() const;
    // The colour with the pen's opacity and grey look applied.
    Color ApplyPen(Color color) const;
    // Things outside cost nothing, not even the loading of their pictures.
    bool IsSeen(const Rect& area) const;
    bool IsUpright() const;
    void SetPen(const Pen& pen);
    void SetClip(const SDL_Rect& clip);

    void DrawTexture(const PictureTexture& texture, const Rect& area, Color tint);
    void DrawWords(const TextLayout& text, Color color, float outline, bool isTinted);
    // Draws a large opaque part separately, because it hides what is below and may be a plain colour.
    void SubmitQuad(Texture& texture, const Quad& corners, const SolidPart& solid, uint32_t contentId = 0);
    // An opaque thing replaces what lies below, which is faster than mixing.
    void Submit(
        Texture* texture, std::span<const SDL_Vertex> vertices, std::span<const int> indices, bool isOpaque,
        uint32_t contentId = 0);
    void Measure(std::span<const SDL_Vertex> vertices);
    void MeasurePicture(const Rect& area);

    Renderer& _renderer;
    PictureTextures _pictures;
    WordTextures _words;
    WindowPicture _window;
    uint32_t _lastContentId = 0;

    Pen _pen;
    // Pixels for each canvas unit of a node that is not scaled.
    float _pixelsPerUnit = 1;
    // Whether drawing currently goes into the texture of a snapshot, and whether that texture is still empty.
    bool _isTakingSnapshot = false;
    bool _isEmpty = true;
    SDL_Rect _solid{};
    std::optional<SDL_Rect> _measured;
    // Kept only to reuse their memory.
    Mesh _mesh;
    std::vector<Vec2> _path;
    std::vector<Vec2> _arc;
};
