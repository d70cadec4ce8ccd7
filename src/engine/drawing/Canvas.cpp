#include "engine/drawing/Canvas.h"

#include "base/log/ExceptionLog.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <SDL2/SDL_image.h>

namespace
{
// The pixels in which a box shows nothing but that part of its texture.
SDL_Rect PlaceOfPart(const Quad& box, const Texture& texture, const SDL_Rect& part)
{
    const SDL_FPoint from = box[0].tex_coord;
    const SDL_FPoint to = box[3].tex_coord;
    if (!IsBox(box) || CountPixels(part) == 0 || from.x == to.x || from.y == to.y)
        return {};
    // Beyond the centres of the part's outer pixels, smoothing mixes in the neighbouring ones.
    const auto inner = [](int start, int length, int size, bool isEnd)
    {
        const int edge = isEnd ? start + length : start;
        const bool hasNeighbour = edge > 0 && edge < size;
        return (float(edge) + (!hasNeighbour ? 0 : isEnd ? -0.5f : 0.5f)) / float(size);
    };
    Quad place = box;
    for (size_t i = 0; i < 4; ++i)
    {
        const float x = (inner(part.x, part.w, texture.Width, i % 2) - from.x) / (to.x - from.x);
        const float y = (inner(part.y, part.h, texture.Height, i / 2) - from.y) / (to.y - from.y);
        place[i].position = {
            Lerp(box[0].position.x, box[3].position.x, x), Lerp(box[0].position.y, box[3].position.y, y)};
    }
    return Intersect(FilledArea(place), FilledArea(box));
}
}

Canvas::Canvas(Renderer& renderer, PictureLoader& pictures, Fonts& fonts)
    : _renderer(renderer),
      _pictures(renderer, pictures),
      _words(renderer, fonts),
      _window(renderer)
{
}

void Canvas::Begin(Vec2 size)
{
    if (_words.Trim())
        Refresh();
    _pictures.Begin();
    const SDL_Rect all = _renderer.WindowArea();
    _pixelsPerUnit = float(all.w) / size.X;
    _pen = {{_pixelsPerUnit, 0, 0, -_pixelsPerUnit, {float(all.w) / 2, float(all.h) / 2}}, 1, all};
    _window.Begin(_pen.Clip);
}

bool Canvas::Finish()
{
    return _window.Finish();
}

bool Canvas::Save(const std::filesystem::path& file)
{
    const SDL_Rect all = _renderer.WindowArea();
    const std::vector<uint32_t> pixels = _renderer.ReadPixels(all);
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, all.w, all.h, 24, SDL_PIXELFORMAT_RGB24);
    const bool isSaved = surface &&
                         SDL_ConvertPixels(
                             all.w, all.h, SDL_PIXELFORMAT_RGBA32, pixels.data(), all.w * 4, SDL_PIXELFORMAT_RGB24,
                             surface->pixels, surface->pitch) == 0 &&
                         IMG_SavePNG(surface, file.c_str()) == 0;
    if (!isSaved)
        ExceptionLog::Write("Canvas", "cannot save " + file.string() + ": " + SDL_GetError());
    SDL_FreeSurface(surface);
    return isSaved;
}

void Canvas::HandleDeviceLoss()
{
    _pictures.Clear();
    _words.Clear();
    _renderer.HandleDeviceLoss();
    Refresh();
}

float Canvas::Scale() const
{
    return std::hypot(_pen.ToPixels.XX, _pen.ToPixels.XY);
}

Color Canvas::ApplyPen(Color color) const
{
    return (_pen.IsGrey ? color.Grey() : color).WithAlpha(color.A * _pen.Opacity);
}

bool Canvas::IsSeen(const Rect& area) const
{
    if (_pen.Opacity <= 0)
        return false;
    const Vec2 middle = _pen.ToPixels * area.Center();
    const Transform& pixels = _pen.ToPixels;
    const float x = (std::abs(pixels.XX) * area.Width + std::abs(pixels.YX) * area.Height) / 2;
    const float y = (std::abs(pixels.XY) * area.Width + std::abs(pixels.YY) * area.Height) / 2;
    const SDL_Rect& clip = _pen.Clip;
    return middle.X + x > float(clip.x) && middle.X - x < float(clip.x + clip.w) && middle.Y + y > float(clip.y) &&
           middle.Y - y < float(clip.y + clip.h);
}

bool Canvas::IsUpright() const
{
    const Transform& pixels = _pen.ToPixels;
    return pixels.XY == 0 && pixels.YX == 0 && pixels.XX > 0 && pixels.YY < 0;
}

void Canvas::SetPen(const Pen& pen)
{
    if (!SDL_RectEquals(&pen.Clip, &_pen.Clip))
        SetClip(pen.Clip);
    _pen = pen;
}

void Canvas::SetClip(const SDL_Rect& clip)
{
    _pen.Clip = clip;
    if (_isTakingSnapshot && !IsMeasuring())
        _renderer.SetClip(clip);
}

void Canvas::Clip(const Rect& area)
{
    const Vec2 a = _pen.ToPixels * Vec2{area.X, area.Y};
    const Vec2 b = _pen.ToPixels * Vec2{area.Right(), area.Top()};
    const int left = int(std::lround(std::min(a.X, b.X)));
    const int top = int(std::lround(std::min(a.Y, b.Y)));
    const SDL_Rect pixels{
        left, top, int(std::lround(std::max(a.X, b.X))) - left, int(std::lround(std::max(a.Y, b.Y))) - top};
    SDL_Rect common{};
    if (!SDL_IntersectRect(&pixels, &_pen.Clip, &common))
        common = {_pen.Clip.x, _pen.Clip.y, 0, 0};
    SetClip(common);
}

void Canvas::FillRect(const Rect& area, Color color)
{
    const SDL_Color tint = ToVertexColor(ApplyPen(color));
    const bool isUpright = IsUpright();
    Quad corners;
    for (size_t i = 0; i < 4; ++i)
    {
        Vec2 place = _pen.ToPixels * Vec2{i % 2 ? area.Right() : area.X, i / 2 ? area.Top() : area.Y};
        if (isUpright)
            place = {std::round(place.X), std::round(place.Y)};
        corners[i] = {{place.X, place.Y}, tint, {0, 0}};
    }
    Submit(nullptr, corners, QuadIndices, tint.a == 255);
}

void Canvas::DrawLine(std::span<const Vec2> points, float width, Color from, Color to, LineEnds ends)
{
    _path.clear();
    for (const Vec2 point : points)
        _path.push_back(_pen.ToPixels * point);
    _mesh.Clear();
    AddLine(_mesh, _path, width * Scale(), ApplyPen(from), ApplyPen(to), ends);
    Submit(nullptr, _mesh.Vertices, _mesh.Indices, false);
}

void Canvas::DrawArc(Vec2 middle, float radius, float from, float to, float width, Color color, LineEnds ends)
{
    if (to <= from)
        return;
    const bool isClosed = to - from >= 360;
    // Short enough to look round.
    const float step = 40 / std::sqrt(std::max(1.f, radius * Scale()));
    const int steps = std::max(2, int(std::ceil((std::min(to, from + 360) - from) / step)));
    _arc.clear();
    // A point beyond each flat end gives it its direction.
    const int beyond = !isClosed && ends == LineEnds::Flat;
    for (int i = -beyond; i < steps + !isClosed + beyond; ++i)
    {
        const float degrees = Lerp(from, std::min(to, from + 360), float(i) / float(steps));
        const float angle = degrees * std::numbers::pi_v<float> / 180;
        _arc.push_back(middle + Vec2{std::sin(angle), std::cos(angle)} * radius);
    }
    DrawLine(_arc, width, color, color, isClosed ? LineEnds::Closed : ends);
}

void Canvas::DrawText(const TextLayout& text, Color color, float outline, Color outlineColor)
{
    // Accents and descenders can reach beyond the area of the text.
    const Rect& area = text.Area;
    if (!IsSeen({area.X - text.Size, area.Y - text.Size, area.Width + 2 * text.Size, area.Height + 2 * text.Size}))
        return;
    if (outline > 0)
        DrawWords(text, outlineColor, outline, false);
    DrawWords(text, color, 0, true);
}

void Canvas::DrawWords(const TextLayout& text, Color color, float outline, bool isTinted)
{
    // Letters are rendered in the size in which they appear. Text that is scaled slightly keeps the letters it has.
    // Beyond that it gets new ones, in steps.
    const float scale = Scale();
    const float relativeScale = scale / _pixelsPerUnit;
    const bool keepsLetters = relativeScale > 0.75f && relativeScale < 1.3f;
    const float letterScale =
        keepsLetters ? _pixelsPerUnit : _pixelsPerUnit * std::exp2(std::round(std::log2(relativeScale) * 2) / 2);
    const bool isSharp = IsUpright() && std::abs(scale - letterScale) < 0.001f * letterScale;
    // Smooth edges need a clear pixel around the letters.
    const int margin = isSharp ? 0 : 1;
    const int rim = outline > 0 ? std::max(1, int(std::lround(outline * letterScale))) : 0;
    if (text.Size * letterScale < 1)
        return;

    for (const TextLayout::Word& word : text.Words)
    {
        Color tint = ApplyPen(isTinted ? word.Tint.value_or(color) : color);
        tint.A *= word.Alpha;
        if (tint.A <= 0)
            continue;
        const WordTexture& letters = _words.Get(text.Weight, text.Size * letterScale, rim, word.Text);
        if (!letters.Texture)
            continue;
        const SDL_Color vertexColor = ToVertexColor(letters.IsEmoji ? Color().WithAlpha(tint.A) : tint);
        const Vec2 start = _pen.ToPixels * word.Start;
        Quad corners;
        for (int i = 0; i < 4; ++i)
        {
            const int x = i % 2 ? letters.Width + margin : -margin;
            const int y = i / 2 ? letters.Height + margin : -margin;
            const Vec2 offset{float(letters.Left + x), float(letters.Top + y)};
            const Vec2 place = isSharp ? Vec2{std::round(start.X), std::round(start.Y)} + offset
                                       : _pen.ToPixels * (word.Start + Vec2{offset.X, -offset.Y} * (1 / letterScale));
            corners[size_t(i)] = {
                {place.X, place.Y},
                vertexColor,
                {float(letters.X + x) / float(letters.Texture->Width),
                 float(letters.Y + y) / float(letters.Texture->Height)}};
        }
        Submit(letters.Texture, corners, QuadIndices, false);
    }
}

void Canvas::SubmitQuad(Texture& texture, const Quad& corners, const SolidPart& solid, uint32_t contentId)
{
    const bool hides = corners[0].color.a == 255;
    if (solid.Area.w == texture.Width && solid.Area.h == texture.Height)
        return Submit(&texture, corners, QuadIndices, hides, contentId);
    const SDL_Rect core = Intersect(PlaceOfPart(corners, texture, solid.Area), _pen.Clip);
    if (CountPixels(core) < MinUsefulSolidPixels || !(hides || solid.IsWhite))
        return Submit(&texture, corners, QuadIndices, false, contentId);
    Submit(solid.IsWhite ? nullptr : &texture, ClipBox(corners, core), QuadIndices, hides, contentId);
    for (const SDL_Rect& rim : Subtract(BoundingBox(corners), core))
        if (CountPixels(rim) > 0)
            Submit(&texture, ClipBox(corners, rim), QuadIndices, false, contentId);
}

void Canvas::Submit(
    Texture* texture, std::span<const SDL_Vertex> vertices, std::span<const int> indices, bool isOpaque,
    uint32_t contentId)
{
    if (vertices.empty() || indices.empty())
        return;
    if (_measured)
        return Measure(vertices);
    if (!_isTakingSnapshot)
        return _window.Add(texture, contentId, vertices, indices, _pen.Clip, isOpaque);
    // On an empty texture, replacing gives the same colours as blending and is faster.
    _renderer.Draw(texture, vertices, indices, isOpaque || _isEmpty);
    _isEmpty = false;
    if (isOpaque)
        _solid = LargestCoveredRect(_solid, Intersect(FilledArea(vertices), _pen.Clip));
}
