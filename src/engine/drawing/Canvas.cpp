#include "engine/drawing/Canvas.h"

#include "base/log/ExceptionLog.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <SDL2/SDL_image.h>

namespace
{
constexpr float pi = 3.14159265f;
// Larger than any window, with room for what slides in from outside.
constexpr SDL_Rect everywhere{-8192, -8192, 16384, 16384};
// Every phone can do this.
constexpr int largestTexture = 4096;
constexpr std::array quad{0, 1, 2, 1, 2, 3};

// Colours are multiplied by their alpha, in textures as in vertices: only so can a texture hold what was drawn before.
SDL_BlendMode MultipliedBlend()
{
    return SDL_ComposeCustomBlendMode(
        SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
        SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
}

// The picture with its shadow, when its box fills the area.
Rect WithRoom(const Picture& picture, const Rect& area, Vec2 stretch)
{
    const Insets& room = picture.Room;
    return {
        area.X - room.Left * stretch.X, area.Y - room.Bottom * stretch.Y,
        area.Width + (room.Left + room.Right) * stretch.X, area.Height + (room.Top + room.Bottom) * stretch.Y};
}

Vec2 Stretch(const Picture& picture, const Rect& area)
{
    return {area.Width / picture.Size.X, area.Height / picture.Size.Y};
}
}

// SDL keeps a frame buffer for each size of texture, and with it the memory of the last texture that was drawn into
// through it, unless that one is taken out first.
void DestroyTarget::operator()(SDL_Texture* texture) const
{
    constexpr unsigned frameBuffer = 0x8D40;
    constexpr unsigned colors = 0x8CE0;
    constexpr unsigned plainTexture = 0x0DE1;
    using SetTexture = void (*)(unsigned, unsigned, unsigned, unsigned, int);
    const auto setTexture = reinterpret_cast<SetTexture>(SDL_GL_GetProcAddress("glFramebufferTexture2D"));
    SDL_Texture* const target = SDL_GetRenderTarget(Renderer);
    if (setTexture && SDL_SetRenderTarget(Renderer, texture) == 0)
        setTexture(frameBuffer, colors, plainTexture, 0, 0);
    SDL_SetRenderTarget(Renderer, target == texture ? nullptr : target);
    SDL_DestroyTexture(texture);
}

Canvas::Canvas(SDL_Renderer& renderer, PictureLoader& pictures, Fonts& fonts)
    : _renderer(renderer),
      _pictures(renderer, pictures),
      _words(renderer, fonts),
      _blend(MultipliedBlend())
{
}

void Canvas::Begin(Vec2 size)
{
    if (_words.Trim())
        Refresh();
    _pictures.Trim();
    int width = 0;
    int height = 0;
    SDL_GetRendererOutputSize(&_renderer, &width, &height);
    _unit = float(width) / size.X;
    _pen = {{_unit, 0, 0, -_unit, {float(width) / 2, float(height) / 2}}, 1, {0, 0, width, height}};
    _window.Begin(_pen.Clip);
}

bool Canvas::Finish()
{
    return _window.Finish(_renderer, _blend);
}

bool Canvas::Save(const std::filesystem::path& file)
{
    int width = 0;
    int height = 0;
    SDL_GetRendererOutputSize(&_renderer, &width, &height);
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, width, height, 24, SDL_PIXELFORMAT_RGB24);
    const bool isSaved =
        surface &&
        SDL_RenderReadPixels(&_renderer, nullptr, SDL_PIXELFORMAT_RGB24, surface->pixels, surface->pitch) == 0 &&
        IMG_SavePNG(surface, file.c_str()) == 0;
    if (!isSaved)
        ExceptionLog::Write("Canvas", "cannot save " + file.string() + ": " + SDL_GetError());
    SDL_FreeSurface(surface);
    return isSaved;
}

void Canvas::Forget()
{
    _pictures.Clear();
    _words.Clear();
    Refresh();
}

float Canvas::Scale() const
{
    return std::hypot(_pen.ToPixels.XX, _pen.ToPixels.XY);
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
    if (_isTaking && !IsMeasuring())
        SDL_RenderSetClipRect(&_renderer, &clip);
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

void Canvas::DrawPicture(const Picture& picture, const Rect& area, Color tint)
{
    const Vec2 stretch = Stretch(picture, area);
    const Rect full = WithRoom(picture, area, stretch);
    const float scale = Scale() * std::max(stretch.X, stretch.Y);
    if (_measured)
        MeasurePicture(picture, scale, full);
    else if (IsSeen(full))
        DrawTexture(_pictures.Get(picture, scale), full, tint);
}

void Canvas::DrawTexture(const PictureTexture& texture, const Rect& area, Color tint)
{
    const SDL_Color color = ToVertexColor(tint.WithAlpha(tint.A * _pen.Opacity));
    Vec2 from = _pen.ToPixels * Vec2{area.X, area.Top()};
    Vec2 to = _pen.ToPixels * Vec2{area.Right(), area.Y};
    const Vec2 size = to - from;
    const bool isSharp = IsUpright() && std::abs(size.X - float(texture.Width)) < 0.75f &&
                         std::abs(size.Y - float(texture.Height)) < 0.75f;
    if (isSharp)
    {
        // Pixel on pixel.
        from = {std::round(from.X), std::round(from.Y)};
        to = from + Vec2{float(texture.Width), float(texture.Height)};
    }
    else
        Smooth(texture);
    std::array<SDL_Vertex, 4> corners{
        {{{from.X, from.Y}, color, {0, 0}},
         {{to.X, from.Y}, color, {1, 0}},
         {{from.X, to.Y}, color, {0, 1}},
         {{to.X, to.Y}, color, {1, 1}}}};
    if (!IsUpright())
    {
        const Vec2 upperRight = _pen.ToPixels * Vec2{area.Right(), area.Top()};
        const Vec2 lowerLeft = _pen.ToPixels * Vec2{area.X, area.Y};
        corners[1].position = {upperRight.X, upperRight.Y};
        corners[2].position = {lowerLeft.X, lowerLeft.Y};
    }
    Submit(texture.Texture.get(), corners, quad, texture.IsOpaque && color.a == 255);
}

void Canvas::Smooth(const PictureTexture& texture)
{
    if (!texture.IsExact)
        return;
    // The change would also reach what is drawn but not yet carried out.
    SDL_RenderFlush(&_renderer);
    SDL_SetTextureScaleMode(texture.Texture.get(), SDL_ScaleModeLinear);
    texture.IsExact = false;
}

void Canvas::DrawPanel(const Picture& picture, const Rect& area, Color tint, float cornerScale)
{
    const Rect full = WithRoom(picture, area, {cornerScale, cornerScale});
    const float scale = Scale() * cornerScale;
    if (_measured)
        return MeasurePicture(picture, scale, full);
    if (!IsSeen(full))
        return;
    const PictureTexture& texture = _pictures.Get(picture, scale);
    Smooth(texture);
    Insets corners = picture.Corners;
    const Vec2 size = picture.FullSize();
    // Corners that meet are squeezed together.
    const Vec2 squeeze{
        std::min(cornerScale, full.Width / std::max(1.f, corners.Left + corners.Right)),
        std::min(cornerScale, full.Height / std::max(1.f, corners.Top + corners.Bottom))};
    const std::array xs{
        full.X, full.X + corners.Left * squeeze.X, full.Right() - corners.Right * squeeze.X, full.Right()};
    const std::array ys{full.Top(), full.Top() - corners.Top * squeeze.Y, full.Y + corners.Bottom * squeeze.Y, full.Y};
    const std::array us{0.f, corners.Left / size.X, 1 - corners.Right / size.X, 1.f};
    const std::array vs{0.f, corners.Top / size.Y, 1 - corners.Bottom / size.Y, 1.f};

    const SDL_Color color = ToVertexColor(tint.WithAlpha(tint.A * _pen.Opacity));
    const bool isUpright = IsUpright();
    std::array<SDL_Vertex, 16> vertices;
    std::array<int, 54> indices;
    size_t next = 0;
    for (size_t row = 0; row < 4; ++row)
        for (size_t column = 0; column < 4; ++column)
        {
            const int i = int(row * 4 + column);
            Vec2 place = _pen.ToPixels * Vec2{xs[column], ys[row]};
            if (isUpright)
                place = {std::round(place.X), std::round(place.Y)};
            vertices[size_t(i)] = {{place.X, place.Y}, color, {us[column], vs[row]}};
            if (row < 3 && column < 3)
                for (const int corner : {i, i + 1, i + 4, i + 1, i + 4, i + 5})
                    indices[next++] = corner;
        }
    Submit(texture.Texture.get(), vertices, indices, false);
}

void Canvas::DrawSector(const Picture& picture, const Rect& area, float part, Color tint)
{
    part = std::clamp(part, 0.f, 1.f);
    if (part == 0)
        return;
    const Vec2 stretch = Stretch(picture, area);
    const float scale = Scale() * std::max(stretch.X, stretch.Y);
    const Rect full = WithRoom(picture, area, stretch);
    if (_measured)
        return MeasurePicture(picture, scale, full);
    const PictureTexture& texture = _pictures.Get(picture, scale);
    Smooth(texture);
    const SDL_Color color = ToVertexColor(tint.WithAlpha(tint.A * _pen.Opacity));
    _mesh.Clear();
    // Each direction meets the edge of the picture once; corners lie in the diagonals.
    const auto add = [&](Vec2 place)
    {
        const Vec2 pixel = _pen.ToPixels * (full.Center() + place * full.Size() * 0.5f);
        _mesh.Vertices.push_back({{pixel.X, pixel.Y}, color, {0.5f + place.X / 2, 0.5f - place.Y / 2}});
    };
    add({0, 0});
    const auto addAt = [&](float turn)
    {
        const Vec2 direction{std::sin(turn * 2 * pi), std::cos(turn * 2 * pi)};
        add(direction * (1 / std::max(std::abs(direction.X), std::abs(direction.Y))));
    };
    addAt(0);
    for (float corner = 0.125f; corner < part; corner += 0.25f)
        addAt(corner);
    addAt(part);
    for (int i = 2; i < int(_mesh.Vertices.size()); ++i)
        _mesh.Indices.insert(_mesh.Indices.end(), {0, i - 1, i});
    Submit(texture.Texture.get(), _mesh.Vertices, _mesh.Indices, false);
}

void Canvas::FillRect(const Rect& area, Color color)
{
    const SDL_Color tint = ToVertexColor(color.WithAlpha(color.A * _pen.Opacity));
    const bool isUpright = IsUpright();
    std::array<SDL_Vertex, 4> corners;
    for (size_t i = 0; i < 4; ++i)
    {
        Vec2 place = _pen.ToPixels * Vec2{i % 2 ? area.Right() : area.X, i / 2 ? area.Top() : area.Y};
        if (isUpright)
            place = {std::round(place.X), std::round(place.Y)};
        corners[i] = {{place.X, place.Y}, tint, {0, 0}};
    }
    Submit(nullptr, corners, quad, tint.a == 255);
}

void Canvas::DrawTriangles(std::span<const ColorPoint> points)
{
    _mesh.Clear();
    for (const ColorPoint& point : points)
    {
        const Vec2 pixel = _pen.ToPixels * point.Place;
        const SDL_Color color = ToVertexColor(point.Tint.WithAlpha(point.Tint.A * _pen.Opacity));
        _mesh.Indices.push_back(int(_mesh.Vertices.size()));
        _mesh.Vertices.push_back({{pixel.X, pixel.Y}, color, {0, 0}});
    }
    Submit(nullptr, _mesh.Vertices, _mesh.Indices, false);
}

void Canvas::DrawLine(std::span<const Vec2> points, float width, Color from, Color to, bool isClosed)
{
    _path.clear();
    for (const Vec2 point : points)
        _path.push_back(_pen.ToPixels * point);
    _mesh.Clear();
    const auto faded = [this](Color color) { return color.WithAlpha(color.A * _pen.Opacity); };
    AddLine(_mesh, _path, width * Scale(), faded(from), faded(to), isClosed);
    Submit(nullptr, _mesh.Vertices, _mesh.Indices, false);
}

void Canvas::DrawArc(Vec2 middle, float radius, float from, float to, float width, Color color)
{
    if (to <= from)
        return;
    const bool isClosed = to - from >= 360;
    // Short enough to look round.
    const float step = 40 / std::sqrt(std::max(1.f, radius * Scale()));
    const int steps = std::max(2, int(std::ceil((std::min(to, from + 360) - from) / step)));
    std::vector<Vec2> points;
    for (int i = 0; i < steps + !isClosed; ++i)
    {
        const float angle = Lerp(from, std::min(to, from + 360), float(i) / float(steps)) * pi / 180;
        points.push_back(middle + Vec2{std::sin(angle), std::cos(angle)} * radius);
    }
    DrawLine(points, width, color, color, isClosed);
}

void Canvas::DrawText(const TextLayout& text, Color color, float outline, Color outlineColor)
{
    // Accents and tails reach over the lines.
    const Rect& area = text.Area;
    if (!IsSeen({area.X - text.Size, area.Y - text.Size, area.Width + 2 * text.Size, area.Height + 2 * text.Size}))
        return;
    if (outline > 0)
        DrawWords(text, outlineColor, outline, false);
    DrawWords(text, color, 0, true);
}

void Canvas::DrawWords(const TextLayout& text, Color color, float outline, bool isTinted)
{
    // Letters are drawn at their real size. A text that swells for a moment keeps the letters it has; one that is
    // much larger gets its own, in steps.
    const float scale = Scale();
    const float swelling = scale / _unit;
    const bool keepsLetters = swelling > 0.75f && swelling < 1.3f;
    const float drawn = keepsLetters ? _unit : _unit * std::exp2(std::round(std::log2(swelling) * 2) / 2);
    const bool isSharp = IsUpright() && std::abs(scale - drawn) < 0.001f * drawn;
    // Smooth edges need a clear pixel around the letters.
    const int margin = isSharp ? 0 : 1;
    const int rim = outline > 0 ? std::max(1, int(std::lround(outline * drawn))) : 0;
    if (text.Size * drawn < 1)
        return;

    for (const TextLayout::Word& word : text.Words)
    {
        Color tint = isTinted ? word.Tint.value_or(color) : color;
        tint.A *= word.Alpha * _pen.Opacity;
        if (tint.A <= 0)
            continue;
        const WordTexture& letters = _words.Get(text.Weight, text.Size * drawn, rim, word.Text);
        if (!letters.Texture)
            continue;
        const SDL_Color vertexColor = ToVertexColor(tint);
        const Vec2 start = _pen.ToPixels * word.Start;
        std::array<SDL_Vertex, 4> corners;
        for (int i = 0; i < 4; ++i)
        {
            const int x = i % 2 ? letters.Width + margin : -margin;
            const int y = i / 2 ? letters.Height + margin : -margin;
            const Vec2 offset{float(letters.Left + x), float(letters.Top + y)};
            const Vec2 place = isSharp ? Vec2{std::round(start.X), std::round(start.Y)} + offset
                                       : _pen.ToPixels * (word.Start + Vec2{offset.X, -offset.Y} * (1 / drawn));
            corners[size_t(i)] = {
                {place.X, place.Y},
                vertexColor,
                {float(letters.X + x) / float(letters.PageWidth), float(letters.Y + y) / float(letters.PageHeight)}};
        }
        Submit(letters.Texture, corners, quad, false);
    }
}

void Canvas::Submit(
    SDL_Texture* texture, std::span<const SDL_Vertex> vertices, std::span<const int> indices, bool isOpaque,
    uint32_t content)
{
    if (vertices.empty() || indices.empty())
        return;
    if (_measured)
        return Measure(vertices);
    if (!_isTaking)
        return _window.Add(texture, content, vertices, indices, _pen.Clip, isOpaque);
    // On an empty texture both ways give the same colours; replacing is faster.
    const SDL_BlendMode blend = isOpaque || _isEmpty ? SDL_BLENDMODE_NONE : _blend;
    if (texture)
        SDL_SetTextureBlendMode(texture, blend);
    else
        SDL_SetRenderDrawBlendMode(&_renderer, blend);
    SDL_RenderGeometry(&_renderer, texture, vertices.data(), int(vertices.size()), indices.data(), int(indices.size()));
    _isEmpty = false;
}

// It is read meanwhile.
void Canvas::MeasurePicture(const Picture& picture, float scale, const Rect& area)
{
    _pictures.Prepare(picture, scale);
    std::array<SDL_Vertex, 4> corners{};
    for (size_t i = 0; i < 4; ++i)
    {
        const Vec2 place = _pen.ToPixels * Vec2{i % 2 ? area.Right() : area.X, i / 2 ? area.Top() : area.Y};
        corners[i].position = {place.X, place.Y};
    }
    Measure(corners);
}

void Canvas::Measure(std::span<const SDL_Vertex> vertices)
{
    float left = INFINITY;
    float top = INFINITY;
    float right = -INFINITY;
    float bottom = -INFINITY;
    for (const SDL_Vertex& vertex : vertices)
    {
        left = std::min(left, vertex.position.x);
        top = std::min(top, vertex.position.y);
        right = std::max(right, vertex.position.x);
        bottom = std::max(bottom, vertex.position.y);
    }
    // Edges may be moved to the nearest pixel.
    const int x = int(std::floor(left)) - 1;
    const int y = int(std::floor(top)) - 1;
    const SDL_Rect area{x, y, int(std::ceil(right)) + 1 - x, int(std::ceil(bottom)) + 1 - y};
    SDL_Rect seen{};
    if (SDL_IntersectRect(&area, &_pen.Clip, &seen))
        SDL_UnionRect(&seen, &*_measured, &*_measured);
}

bool Canvas::Take(Snapshot& snapshot, const std::function<void()>& draw)
{
    const Pen before = _pen;
    const bool wasEmpty = _isEmpty;
    const bool wasTaking = _isTaking;
    SDL_Texture* const target = SDL_GetRenderTarget(&_renderer);

    _measured = SDL_Rect{};
    _pen.Opacity = 1;
    _pen.Clip = everywhere;
    draw();
    const SDL_Rect area = *_measured;
    _measured.reset();

    if (area.w > largestTexture || area.h > largestTexture)
    {
        _pen = before;
        return false;
    }
    if (area.w > snapshot.Width || area.h > snapshot.Height)
    {
        // With some room, so that it serves on while the picture grows.
        constexpr int step = 64;
        snapshot.Width = (area.w + step - 1) / step * step;
        snapshot.Height = (area.h + step - 1) / step * step;
        snapshot.Texture = {
            SDL_CreateTexture(
                &_renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_TARGET, snapshot.Width, snapshot.Height),
            DestroyTarget{&_renderer}};
        SDL_SetTextureScaleMode(snapshot.Texture.get(), SDL_ScaleModeNearest);
    }
    snapshot.Area = area;
    snapshot.ToPixels = before.ToPixels;
    snapshot.Content = ++_contents;
    if (snapshot.Texture && !SDL_RectEmpty(&area))
    {
        SDL_SetRenderTarget(&_renderer, snapshot.Texture.get());
        SDL_RenderSetClipRect(&_renderer, nullptr);
        SDL_SetRenderDrawColor(&_renderer, 0, 0, 0, 0);
        SDL_RenderClear(&_renderer);
        _isTaking = true;
        _isEmpty = true;
        _pen.ToPixels.Origin -= Vec2{float(area.x), float(area.y)};
        _pen.Clip = {0, 0, area.w, area.h};
        draw();
        SDL_SetRenderTarget(&_renderer, target);
    }
    _isEmpty = wasEmpty;
    _isTaking = wasTaking;
    _pen = before;
    if (_isTaking)
        SDL_RenderSetClipRect(&_renderer, &_pen.Clip);
    return true;
}

bool Canvas::Fits(const Snapshot& snapshot) const
{
    const Transform& now = _pen.ToPixels;
    const Transform& then = snapshot.ToPixels;
    const float difference = std::abs(now.XX - then.XX) + std::abs(now.XY - then.XY) + std::abs(now.YX - then.YX) +
                             std::abs(now.YY - then.YY);
    return difference < 0.0005f;
}

void Canvas::DrawSnapshot(const Snapshot& snapshot)
{
    const SDL_Color color = ToVertexColor(Color{1, 1, 1, _pen.Opacity});
    if (!snapshot.Texture || SDL_RectEmpty(&snapshot.Area) || !color.a)
        return;
    const Vec2 way = _pen.ToPixels.Origin - snapshot.ToPixels.Origin;
    const float left = float(snapshot.Area.x) + std::round(way.X);
    const float top = float(snapshot.Area.y) + std::round(way.Y);
    const float right = left + float(snapshot.Area.w);
    const float bottom = top + float(snapshot.Area.h);
    const float width = float(snapshot.Area.w) / float(snapshot.Width);
    const float height = float(snapshot.Area.h) / float(snapshot.Height);
    const std::array<SDL_Vertex, 4> corners{
        {{{left, top}, color, {0, 0}},
         {{right, top}, color, {width, 0}},
         {{left, bottom}, color, {0, height}},
         {{right, bottom}, color, {width, height}}}};
    Submit(snapshot.Texture.get(), corners, quad, false, snapshot.Content);
}
