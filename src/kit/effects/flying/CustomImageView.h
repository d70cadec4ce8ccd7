#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Tween.h"
#include "kit/widgets/pools/UIElementsPool.h"

// Any picture that appears for a moment.
class CustomImageView : public PoolableUIElement
{
public:
    static CustomImageView& Build(Node& parent);

    void SetupSprite(std::string picture, bool isNativeSize);
    void SetupColor(Color color) { Picture().SetColor(color); }

    Tween PlayAppearAnimation(float duration);
    Tween PlayHideAnimation(float duration);
    Tween PlayTransitionColorAnimation(Color color, float duration);

private:
    Image& Picture() const { return *Find<Image>(); }
};
