#include "game/store/shop/items/ShopItemAnimator.h"

#include "engine/tweens/Tweens.h"

namespace
{
constexpr float RowShowSeconds = 0.25f;
constexpr float RowHideSeconds = 0.2f;
}

void ShopItemAnimator::OnSetup()
{
    _canvas->SetOpacity(0);
    _canvas->SetScale(0);
}

Sequence ShopItemAnimator::AnimateShow()
{
    return Animate(1, RowShowSeconds, Ease::OutBack);
}

Sequence ShopItemAnimator::AnimateClear()
{
    return Animate(0, RowHideSeconds, Ease::InQuad);
}

Sequence ShopItemAnimator::AnimateHide()
{
    return AnimateClear().Join(AnimateHeight(GetNode().Size().Y, 0));
}

Sequence ShopItemAnimator::AnimateReturn()
{
    OnSetup();
    return AnimateShow().Join(AnimateHeight(0, GetNode().Size().Y));
}

void ShopItemAnimator::OnReset()
{
    Tweens::Kill(this);
    _canvas->SetOpacity(1);
    _canvas->SetScale(1);
    if (const auto height = std::exchange(_height, std::nullopt))
        GetNode().SetSize({GetNode().Size().X, *height});
}

Sequence ShopItemAnimator::Animate(float to, float seconds, Ease ease)
{
    Sequence sequence;
    sequence.Append(Tween::Fade(_canvas, to, seconds))
        .Join(Tween::Scale(_canvas, to, seconds).SetEase(ease))
        .SetTag(this);
    return sequence;
}

Tween ShopItemAnimator::AnimateHeight(float from, float to)
{
    _height = GetNode().Size().Y;
    const auto setHeight = [](ShopItemAnimator& self, float height)
    { self.GetNode().SetSize({self.GetNode().Size().X, height}); };
    setHeight(*this, from);
    return Tween::Value(this, from, to, RowHideSeconds, setHeight);
}
