#include "kit/effects/WaveImage.h"

#include "engine/drawing/Canvas.h"
#include "engine/drawing/pictures/Pictures.h"

#include <cmath>
#include <numbers>

void WaveImage::SetProgress(float progress, float heightBehind)
{
    const float height = GetNode().Size().Y;
    Set(_level, (heightBehind * progress - (heightBehind - height) / 2) / height);
}

void WaveImage::Draw(Canvas& canvas)
{
    constexpr int slices = 96;
    // The height of the wave as a fraction of the picture's height.
    constexpr float wave = 0.03f;
    const Picture& picture = _pictures->Get(_name);
    const Rect area = GetNode().Area();
    const float width = area.Width / slices;
    for (int i = 0; i < slices; ++i)
    {
        const float angle = 2 * std::numbers::pi_v<float> * (float(i) + 0.5f) / slices;
        const float height = area.Height * (_level - wave * std::sin(angle));
        if (height <= 0)
            continue;
        const Canvas::Within within(canvas, {});
        canvas.Clip({area.X + width * float(i), area.Y, width, height});
        canvas.DrawPicture(picture, area, GetColor());
    }
}
