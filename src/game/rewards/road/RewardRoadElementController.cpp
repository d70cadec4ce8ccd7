#include "game/rewards/road/RewardRoadElementController.h"

#include "engine/controls/Button.h"
#include "kit/effects/SelfStartingAnimations.h"
#include "kit/sound/SoundManager.h"

RewardRoadElementController& RewardRoadElementController::Build(Node& parent, const Place& place, WaySides side)
{
    RewardRoadElementView& view = RewardRoadElementView::Build(parent, place, side);
    view.Lock().Add<TwitchAnimation>(20.f, 0.07f);
    view.GetNode().Add<Button>();
    return view.GetNode().Add<RewardRoadElementController>();
}

Event<>& RewardRoadElementController::OnClick() const
{
    return Find<Button>()->OnClick;
}

void RewardRoadElementController::Setup(RoadElementState state, const RoadRewardModel& model, bool isLast)
{
    _model = model;
    View().SetupView(state, model, isLast);
}

void RewardRoadElementController::AnimateLock()
{
    _sounds->PlaySound(AudioName::ButtonCommon);
    View().Lock().Find<TwitchAnimation>()->Play();
}

Sequence RewardRoadElementController::AnimateToComplete(const Tween& flight)
{
    const auto showDone = [](RewardRoadElementController& self)
    {
        self.View().Header().SetOpacity(1);
        self.View().SwitchState(RoadElementState::Completed);
        self._sounds->PlaySound(AudioName::CalendarDayComplete);
    };
    View().Done().SetScale(0);
    Sequence sequence;
    return sequence.Append(Tween::Fade(View().Header(), 0, _config.ActionTitleAlphaDuration))
        .Append(flight)
        .AppendCallback(this, showDone)
        .Append(
            Tween::Scale(View().Done(), 1, _config.CollectIconScaleDuration).SetEase(_config.CollectIconScaleEaseMode));
}

Sequence RewardRoadElementController::AnimateToOpened()
{
    Sequence sequence;
    return sequence.Append(Tween::Fade(View().Lock(), 0, _config.LockIconAlphaDuration))
        .AppendCallback(_sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::CalendarNextDayUnlock); })
        .Append(Tween::Scale(this, _config.ElementUnlockTargetScale, _config.UnlockAnimationInDuration))
        .AppendCallback(&View(), [](RewardRoadElementView& view) { view.SwitchState(RoadElementState::Opened); })
        .Append(Tween::Scale(this, 1, _config.UnlockAnimationOutDuration))
        .Join(Tween::Fade(View().Lock(), 1, _config.LockIconAlphaDuration));
}
