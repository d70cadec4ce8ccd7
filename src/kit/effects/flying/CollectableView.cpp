#include "kit/effects/flying/CollectableView.h"

#include "kit/effects/flying/FlyInArc.h"
#include "kit/widgets/Shapes.h"

Sequence CollectableView::PlayAnimation(
    Vec2 worldPosition, float jumpPower, float jumpDuration, Callback<> onViewAppeared, Callback<> onComplete)
{
    GetNode().SetOpacity(0);
    const Tween jump = FlyInArc(*this, worldPosition, jumpPower, jumpDuration);
    Sequence flight;
    flight.Append(Tween::Fade(this, 1, _config->AlphaDuration))
        .AppendCallback(std::move(onViewAppeared))
        .Insert(Pick(_config->JumpDelay), jump.SetEase(_config->JumpEase))
        .AppendCallback(std::move(onComplete))
        .SetTag(this);
    return flight;
}

EnergyCollectableView& EnergyCollectableView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({72, 72}), "icons/energy").GetNode().Add<EnergyCollectableView>();
}

RuvuvovodStarView& RuvuvovodStarView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({72, 72}), "icons/star").GetNode().Add<RuvuvovodStarView>();
}

CollectionItemView& CollectionItemView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({112, 112}), "").GetNode().Add<CollectionItemView>();
}

void CollectionItemView::SetPicture(std::string picture)
{
    Find<Image>()->SetPicture(std::move(picture));
}
