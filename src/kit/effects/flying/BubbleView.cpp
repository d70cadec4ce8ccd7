#include "kit/effects/flying/BubbleView.h"

#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr Vec2 UsualBubbleSize{96, 96};
}

BubbleView& BubbleView::Build(Node& parent)
{
    return AddImage(parent, Place::Center(UsualBubbleSize), "map/bubble").GetNode().Add<BubbleView>();
}

void BubbleView::OnSetup()
{
    GetNode().SetOpacity(1);
    GetNode().SetSize(UsualBubbleSize);
}

Sequence BubbleView::PlayAnimation(Vec2 worldPosition, Callback<> onComplete, bool isPlaySound)
{
    const float burstScale = GetNode().Scale().X + _config->DefaultDeltaScale;
    Sequence flight;
    flight.Append(Tween::MoveWorld(this, worldPosition, _config->DefaultMoveDuration));
    if (isPlaySound)
        flight.AppendCallback(this, &BubbleView::PlayPop);
    flight.Append(Tween::Scale(this, burstScale, _config->DefaultScaleDuration))
        .AppendCallback(std::move(onComplete))
        .Append(Tween::Fade(this, 0, _config->DefaultFadeDuration))
        .SetTag(this);
    return flight.OnKill(Pool().MakeReturnCallback(*this));
}

Tween BubbleView::PlayFadeAnimation()
{
    return Tween::Fade(this, 0, _config->DefaultFadeDuration).OnKill(Pool().MakeReturnCallback(*this));
}

void BubbleView::PlayPop()
{
    Sounds().PlaySound(AudioName::BubblePop);
}
