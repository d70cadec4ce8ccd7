#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Tween.h"

Tween Tween::Color(const Ref<Graphic>& graphic, ::Color color, float seconds)
{
    return Value(graphic, &Graphic::GetColor, color, seconds, &Graphic::SetColor);
}

Tween Tween::Alpha(const Ref<Graphic>& graphic, float alpha, float seconds)
{
    return Value(graphic, &Graphic::Alpha, alpha, seconds, &Graphic::SetAlpha);
}

Tween Tween::Fill(const Ref<Image>& image, float fill, float seconds)
{
    return Value(image, &Image::Fill, fill, seconds, &Image::SetFill);
}
