#include "game/events/contest/level/FakeContestCharacterEventMechanicView.h"

#include "game/events/contest/FakeContestButtons.h"
#include "kit/widgets/Shapes.h"

FakeContestCharacterEventMechanicView& FakeContestCharacterEventMechanicView::Build(Node& parent)
{
    auto& view = AddView<FakeContestCharacterEventMechanicView>(parent, "Buoy");
    AddImage(view.Content(), Place::Fill(), "icons/contest");
    return view;
}

Sequence FakeContestCharacterEventMechanicView::PlayCollectBallAnimation(
    FakeContestGameScreenButtonView& buttonView, Callback<> onBallFly, Callback<> onComplete)
{
    const FakeContestMechanicAnimationConfig& config = *_animationConfig;
    Node& button = buttonView.TransformToAnimate();
    return Sequence()
        .Append(Tween::Scale(this, config.CollectStartScale, config.CollectStartScaleDuration))
        .AppendCallback(std::move(onBallFly))
        .Append(Tween::Jump(
            this, button.WorldCenter(), config.CollectJumpPower, config.CollectNumJumps, config.CollectJumpDuration))
        .Insert(
            config.CollectEndDelayToScaleAnimation,
            Tween::Scale(this, config.CollectEndScale, config.CollectEndScaleDuration))
        .Insert(
            config.CollectDelayToFadeAnimation, Tween::Fade(this, config.CollectEndFade, config.CollectFadeDuration))
        .Insert(config.DelayToButtonScale, Tween::Scale(button, config.ButtonScale, config.ButtonScaleDuration))
        .AppendCallback(&buttonView, &FakeContestGameScreenButtonView::UpdateCounter)
        .Append(Tween::Scale(button, 1, config.ButtonScaleDuration))
        .AppendCallback(&buttonView, &FakeContestGameScreenButtonView::PlayParticle)
        .AppendCallback(std::move(onComplete))
        .SetEase(config.AnimationEase)
        .SetTag(this)
        .OnKill(&button, [](Node& swollen) { swollen.SetScale(1); })
        .OnKill(Pool().MakeReturnCallback(*this));
}
