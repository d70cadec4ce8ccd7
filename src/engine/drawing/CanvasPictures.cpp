#include "engine/drawing/Canvas.h"

#include <algorithm>
#include <cmath>

namespace
{
// The area of the picture including its shadow, when the picture's box fills the given area.
Rect WithMargins(const Picture& picture, const Rect& area, Vec2 stretch)
{
    const Insets& margins = picture.OuterMargins;
    return {
        area.X - margins.Left * stretch.X, area.Y - margins.Bottom * stretch.Y,
        area.Width + (margins.Left + margins.Right) * stretch.X,
        area.Height + (margins.Top + margins.Bottom) * stretch.Y};
}

Vec2 Stretch(const Picture& picture, const Rect& area)
{
    return {area.Width / picture.Size.X, area.Height / picture.Size.Y};
}
}

void Canvas::DrawPicture(const Picture& picture, const Rect& area, Color tint)
{
    const Vec2 stretch = Stretch(picture, area);
    const Rect full = WithMargins(picture, area, stretch);
    const float scale = Scale() * std::max(stretch.X, stretch.Y);
    if (_measured)
        MeasurePicture(full);
    else if (IsSeen(full))
        DrawTexture(_pictures.Get(picture, scale, _pen.IsGrey, _pen.IsOneTimeUse), full, tint);
}

void Canvas::DrawCopies(const Picture& picture, const Rect& area, Color tint)
{
    const PenScope scope(*this, {});
    Clip(area);
    if (IsFullyClipped())
        return;
    // Gaps would show if the copies were not a whole number of pixels apart.
    const float width = std::max(1.f, std::round(picture.Size.X * Scale())) / Scale();
    const int beside = int(std::ceil((area.Width / width - 1) / 2));
    for (int i = -beside; i <= beside; ++i)
        DrawPicture(picture, {area.Center().X + (float(i) - 0.5f) * width, area.Y, width, area.Height}, tint);
}

void Canvas::DrawTexture(const PictureTexture& texture, const Rect& area, Color tint)
{
    const SDL_Color color = ToVertexColor(ApplyPen(tint));
    Vec2 from = _pen.ToPixels * Vec2{area.X, area.Top()};
    Vec2 to = _pen.ToPixels * Vec2{area.Right(), area.Y};
    const Vec2 size = to - from;
    const bool isSharp = IsUpright() && std::abs(size.X - float(texture.Width)) < 0.75f &&
                         std::abs(size.Y - float(texture.Height)) < 0.75f;
    if (isSharp)
    {
        // Places the texture exactly on the window's pixels, which keeps it sharp.
        from = {std::round(from.X), std::round(from.Y)};
        to = from + Vec2{float(texture.Width), float(texture.Height)};
    }
    Quad corners{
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
    SubmitQuad(*texture.Texture, corners, texture.Solid);
}

void Canvas::DrawPanel(const Picture& picture, const Rect& area, Color tint, float cornerScale)
{
    const Rect full = WithMargins(picture, area, {cornerScale, cornerScale});
    const float scale = Scale() * cornerScale;
    if (_measured)
        return MeasurePicture(full);
    if (!IsSeen(full))
        return;
    const PictureTexture& texture = _pictures.Get(picture, scale, _pen.IsGrey, _pen.IsOneTimeUse);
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

    const SDL_Color color = ToVertexColor(ApplyPen(tint));
    const bool isUpright = IsUpright();
    std::array<SDL_Vertex, 16> vertices;
    // The eight parts around the middle. The middle is drawn separately.
    std::array<int, 48> indices;
    size_t next = 0;
    for (size_t row = 0; row < 4; ++row)
        for (size_t column = 0; column < 4; ++column)
        {
            const int i = int(row * 4 + column);
            Vec2 place = _pen.ToPixels * Vec2{xs[column], ys[row]};
            if (isUpright)
                place = {std::round(place.X), std::round(place.Y)};
            vertices[size_t(i)] = {{place.X, place.Y}, color, {us[column], vs[row]}};
            if (row < 3 && column < 3 && i != 5)
                for (const int corner : {i, i + 1, i + 4, i + 1, i + 5, i + 4})
                    indices[next++] = corner;
        }
    Submit(texture.Texture.get(), vertices, indices, false);
    SubmitQuad(*texture.Texture, {vertices[5], vertices[6], vertices[9], vertices[10]}, texture.Solid);
}
