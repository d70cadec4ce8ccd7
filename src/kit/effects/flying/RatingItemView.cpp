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
    _queueIndex = -1;
}

Sequence RatingItemView::PlayCollectAnimation(Vec2 worldPosition, float jumpPower, Callback<> onComplete)
{
    const float appearDuration = _config->AppearDuration + _config->AppearInterval * float(_queueIndex);
    Sequence flight;
    // Just before it flies: a heap of stars would lie over the medal.
    flight.Append(Tween::Fade(this, 1, appearDuration).SetEase(Ease::InExpo))
        .Append(FlyInArc(*this, worldPosition, jumpPower, _config->JumpDuration).SetEase(_config->JumpEase))
        .AppendCallback(std::move(onComplete))
        .SetTag(this);
    return flight;
}
