#include "game/effects/CoinView.h"

#include "game/effects/FlyInArc.h"
#include "game/widgets/Shapes.h"

CoinView& CoinView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({80, 80}), "icons/coin").GetNode().Add<CoinView>();
}

Sequence CoinView::PlayAnimation(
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

Sequence CoinView::PlayReboundAnimation(Vec2 worldPosition, Callback<> onComplete)
{
    GetNode().SetOpacity(1);
    const Vec2 end = worldPosition + Vec2{Pick(_config->ReboundOffset) * WorldUnit, 0};
    const float height = Pick(_config->ReboundJumpPower);
    Sequence rebound;
    rebound.Append(Tween::Fade(this, 0, _config->AlphaDuration))
        .Join(Tween::Jump(this, end, height, 1, _config->ReboundDuration))
        .AppendCallback(std::move(onComplete))
        .SetTag(this);
    return rebound;
}
