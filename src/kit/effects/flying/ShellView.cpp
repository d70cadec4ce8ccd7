#include "kit/effects/flying/ShellView.h"

#include "kit/effects/flying/FlyInArc.h"
#include "kit/widgets/Shapes.h"

ShellView& ShellView::Build(Node& parent)
{
    return AddImage(parent, Place::Center({144, 144}), "icons/shell").GetNode().Add<ShellView>();
}

Sequence ShellView::PlayAnimation(Vec2 worldPosition, Callback<> onComplete)
{
    GetNode().SetOpacity(0);
    GetNode().SetScale(_config->StartScale);
    Sequence flight;
    flight.Append(Tween::Fade(this, 1, _config->AlphaDuration))
        .Join(Tween::Scale(this, _config->FirstStepScale, _config->FirstStepDuration))
        .Append(Tween::Scale(this, _config->SecondStepScale, _config->SecondStepDuration))
        .Append(FlyInArc(*this, worldPosition, _config->JumpPower, _config->JumpDuration))
        .Join(Tween::Scale(this, _config->ThirdStepScale, _config->ThirdStepDuration))
        .AppendCallback(std::move(onComplete))
        .SetTag(this);
    return flight;
}
