#include "kit/effects/flying/CustomImageView.h"

#include "kit/widgets/Shapes.h"

CustomImageView& CustomImageView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({100, 100}), "").GetNode().Add<CustomImageView>();
}

void CustomImageView::SetupSprite(std::string picture, bool isNativeSize)
{
    Picture().SetPicture(std::move(picture));
    if (isNativeSize)
        Picture().SetNativeSize();
}

Tween CustomImageView::PlayAppearAnimation(float duration)
{
    Picture().SetAlpha(0);
    return Tween::Alpha(Picture(), 1, duration);
}

Tween CustomImageView::PlayHideAnimation(float duration)
{
    Picture().SetAlpha(1);
    return Tween::Alpha(Picture(), 0, duration);
}

Tween CustomImageView::PlayTransitionColorAnimation(Color color, float duration)
{
    return Tween::Color(Picture(), color, duration);
}
