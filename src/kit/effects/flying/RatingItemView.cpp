#include "kit/effects/flying/RatingItemView.h"

#include "kit/effects/flying/FlyInArc.h"
#include "kit/widgets/Shapes.h"

RatingItemView& RatingItemView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({72, 72}), "icons/star").GetNode().Add<RatingItemView>();
}

void RatingItemView::OnSetup()
{
    GetNode().SetOpacity(0);
    _collectAnimationIndex = -1;
}

Sequence RatingItemView::PlayCollectAnimation(Vec2 worldPosition, float jumpPower, Callback<> onComplete)
{
    const float appearDuration =
        _config->GameItemAppearDuration + _config->AppearInterval * float(_collectAnimationIndex);
    Sequence flight;
    // A star becomes visible just before it flies: a heap of stars would cover the medal.
    flight.Append(Tween::Fade(this, 1, appearDuration).SetEase(Ease::InExpo))
        .Append(
            FlyInArc(*this, worldPosition, jumpPower, _config->GameItemJumpDuration).SetEase(_config->GameItemJumpEase))
        .AppendCallback(std::move(onComplete))
        .SetTag(this);
    return flight;
}

Sequence RatingItemView::PlayReboundAnimation(Vec2 worldPosition, Callback<> onComplete)
{
    GetNode().SetOpacity(1);
    const Vec2 end = worldPosition + Vec2{Pick(_config->ReboundOffset) * WorldUnit, 0};
    Sequence rebound;
    rebound.Append(Tween::Fade(this, 0, _config->AlphaDuration))
        .Join(Tween::Jump(this, end, Pick(_config->ReboundJumpPower), 1, _config->ReboundDuration))
        .AppendCallback(std::move(onComplete))
        .SetTag(this);
    return rebound;
}
