#include "kit/effects/flying/CoinView.h"

#include "kit/widgets/Shapes.h"

CoinView& CoinView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({80, 80}), "icons/coin").GetNode().Add<CoinView>();
}

Sequence CoinView::PlayReboundAnimation(Vec2 worldPosition, Callback<> onComplete)
{
    constexpr float duration = 0.5f;
    // In world units.
    constexpr FloatRange offset{-2, 2};
    constexpr FloatRange height{0.1f, 0.7f};
    GetNode().SetOpacity(1);
    const Vec2 end = worldPosition + Vec2{Pick(offset) * WorldUnit, 0};
    Sequence rebound;
    rebound.Append(Tween::Fade(this, 0, Config().AlphaDuration))
        .Join(Tween::Jump(this, end, Pick(height), 1, duration))
        .AppendCallback(std::move(onComplete))
        .SetTag(this);
    return rebound;
}
