#include "game/rewards/welcome/DailyBonusDialogAnimator.h"

#include "engine/drawing/Graphic.h"
#include "engine/tweens/Sequence.h"

namespace DailyBonusAnimationConfig
{
constexpr float OpenDuration = 0.4f;
constexpr float AppearSlotMachineDuration = 0.4f;
constexpr float AppearElementsDuration = 0.2f;
constexpr float CloseDuration = 0.3f;
constexpr float BackgroundAlpha = 0.8f;
constexpr float AlphaElementsDuration = 0.3f;
}

void DailyBonusDialogAnimator::PlayShowAnimation(Callback<> onComplete)
{
    using namespace DailyBonusAnimationConfig;
    Sequence showing;
    showing.Append(Tween::Alpha(_parts.Background, BackgroundAlpha, OpenDuration))
        .Join(Tween::Fade(_parts.Content, 1, OpenDuration))
        .Join(Tween::Scale(_parts.SlotMachine, 1, AppearSlotMachineDuration))
        .Append(Tween::Fade(_parts.TimerPanel, 1, AppearElementsDuration))
        .Join(Tween::Fade(_parts.Buttons, 1, AppearElementsDuration))
        .AppendCallback(std::move(onComplete))
        .SetTag(GetNode());
}

void DailyBonusDialogAnimator::PlayCloseAnimation(Callback<> onComplete)
{
    using namespace DailyBonusAnimationConfig;
    Sequence closing;
    closing.Append(Tween::Alpha(_parts.Background, 0, CloseDuration))
        .Join(Tween::Fade(_parts.Content, 0, CloseDuration))
        .AppendCallback(this, &DailyBonusDialogAnimator::ResetToDefault)
        .AppendCallback(std::move(onComplete))
        .SetTag(GetNode());
}

void DailyBonusDialogAnimator::ShowPanels()
{
    using namespace DailyBonusAnimationConfig;
    Sequence showing;
    showing.Append(Tween::Fade(_parts.TimerPanel, 1, AlphaElementsDuration))
        .Join(Tween::Fade(_parts.Buttons, 1, AlphaElementsDuration))
        .AppendCallback(_parts.Content.Get(), [](Node& content) { content.SetTouchable(true); });
}

void DailyBonusDialogAnimator::HideSpinButtons()
{
    _parts.Content->SetTouchable(false);
    Tween::Fade(_parts.Buttons, 0, DailyBonusAnimationConfig::AlphaElementsDuration);
}

void DailyBonusDialogAnimator::HideSpinButtonsImmediately()
{
    _parts.Content->SetTouchable(false);
    _parts.Buttons->SetOpacity(0);
}

void DailyBonusDialogAnimator::ResetToDefault()
{
    _parts.Background->SetAlpha(0);
    _parts.Content->SetOpacity(0);
    _parts.SlotMachine->SetScale(0);
    _parts.TimerPanel->SetOpacity(0);
    _parts.Buttons->SetOpacity(0);
}
