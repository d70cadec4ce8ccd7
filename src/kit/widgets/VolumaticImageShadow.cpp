#include "kit/widgets/VolumaticImageShadow.h"

#include "engine/drawing/Canvas.h"

#include <algorithm>
#include <cmath>

Image& VolumaticImageShadow::AddImage(
    Node& parent, const Place& place, std::string picture, float brightness, float shadowLength)
{
    Node& node = parent.AddNode(picture, place);
    // Components are drawn in the order in which they are added.
    node.Add<VolumaticImageShadow>(brightness, shadowLength);
    return node.Add<Image>(std::move(picture));
}

Color VolumaticImageShadow::ShadowOf(Color color) const
{
    const float part = std::min(std::abs(_brightness), 1.f);
    const float light = _brightness < 0 ? 0 : part;
    return {color.R * (1 - part) + light, color.G * (1 - part) + light, color.B * (1 - part) + light, color.A};
}

void VolumaticImageShadow::Draw(Canvas& canvas)
{
    const Image& image = *Find<Image>();
    const Picture& picture = _pictures->Get(image.PictureName());
    const Rect area = GetNode().Area();
    const Canvas::PenScope lower(canvas, Transform::Of({0, -_shadowLength}, 0, {1, 1}));
    if (picture.IsPanel())
        canvas.DrawPanel(picture, area, ShadowOf(image.GetColor()));
    else
        canvas.DrawPicture(picture, area, ShadowOf(image.GetColor()));
}
