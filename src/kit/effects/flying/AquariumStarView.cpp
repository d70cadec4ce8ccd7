#include "kit/effects/flying/AquariumStarView.h"

#include "kit/effects/flying/FlyInArc.h"
#include "kit/widgets/Shapes.h"

AquariumStarView& AquariumStarView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({96, 96}), "icons/star").GetNode().Add<AquariumStarView>();
}

Sequence AquariumStarView::PlayAnimation(Vec2 worldPosition, Callback<> onComplete)
{
    constexpr float duration = 0.5f;
    constexpr float endScale = 1.5f;
    // Negative, so that the arc bends downwards.
    constexpr float jumpPower = -1;
    GetNode().SetScale(1);
    Sequence flight;
    flight.Append(Tween::Scale(this, endScale, duration))
        .Append(FlyInArc(*this, worldPosition, jumpPower, duration).SetEase(Ease::InQuad))
        .AppendCallback(std::move(onComplete))
        .SetTag(this);
    return flight;
}
