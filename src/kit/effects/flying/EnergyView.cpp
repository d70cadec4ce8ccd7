#include "kit/effects/flying/EnergyView.h"

#include "kit/effects/flying/FlyInArc.h"
#include "kit/widgets/Shapes.h"

EnergyView& EnergyView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({56, 56}), "glyphs/spark", Colors::Sun).GetNode().Add<EnergyView>();
}

void EnergyView::OnSetup()
{
    GetNode().SetOpacity(0);
    GetNode().SetScale(_config->StartScale);
}

Sequence EnergyView::PlayAnimation(Vec2 worldPosition, Callback<> onAppearComplete)
{
    Sequence flight;
    flight.Append(Tween::Fade(this, 1, _config->ForwardAlphaDuration))
        .AppendCallback(std::move(onAppearComplete))
        .Append(FlyInArc(*this, worldPosition, _config->JumpPower, _config->JumpDuration))
        .Insert(_config->DelayToScaleAnimation, Tween::Scale(this, _config->EndScale, _config->ScaleDuration))
        .SetEase(_config->AnimationEase)
        .SetTag(this);
    return flight;
}

Sequence EnergyView::PlayReboundAnimation(Vec2 worldPosition)
{
    GetNode().SetOpacity(1);
    const Vec2 end = worldPosition + Vec2{Pick(_config->ReboundOffset) * WorldUnit, 0};
    const float height = Pick(_config->ReboundJumpPower);
    Sequence rebound;
    rebound.Append(Tween::Fade(this, 0, _config->ReboundDuration))
        .Join(Tween::Jump(this, end, height, 1, _config->ReboundDuration))
        .SetEase(_config->ReboundEase)
        .SetTag(this);
    return rebound;
}
