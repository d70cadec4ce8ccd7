#include "game/play/extras/BonusWordsProgressAnimator.h"

#include "base/text/Letters.h"
#include "engine/tweens/Tweens.h"
#include "kit/effects/flying/EnergyView.h"
#include "kit/effects/Sparks.h"
#include "kit/sound/SoundManager.h"

namespace
{
struct DictionaryProgressConfig
{
    static constexpr float PunchScaleDuration = 0.3f;
    static constexpr float PunchDeltaScale = 0.15f;
    static constexpr float PulseScaleDuration = 1.6f;
    static constexpr float PulseDeltaScale = 0.2f;
    static constexpr float AddSliderDuration = 0.4f;
    static constexpr float ResetSliderDuration = 0.3f;
};

constexpr float GrowSeconds = 0.2f;
constexpr float TipMargin = 40;
}

void BonusWordsProgressAnimator::SetBarFillAmount(float fill)
{
    _fill = fill;
    // Hide an empty bar, because its round ends would still show as a dot.
    _parts.Bar->GetNode().SetActive(fill > 0);
    _parts.Bar->SetFill(fill);
    OnFillBarChanged(fill);
}

void BonusWordsProgressAnimator::SetInitialScale(bool isMaximized)
{
    _isMaximized = isMaximized;
    GetNode().SetScale(isMaximized ? 1 : 0);
}

void BonusWordsProgressAnimator::PlayMaximazeElementAnimation()
{
    if (!std::exchange(_isMaximized, true))
        Tween::Scale(this, 1, GrowSeconds).SetEase(Ease::OutBack);
}

Sequence BonusWordsProgressAnimator::PlayCollectEnergyAnimation(
    Vec2 spawnPosition, bool isRebound, Callback<> onComplete)
{
    // A sibling of the bottle and not its child, because the bottle may still be growing.
    auto& energy = _pool->GetFromPool<EnergyView>(spawnPosition, *GetNode().Parent());
    const Vec2 target = GetNode().WorldPosition();
    Sequence flight;
    flight.Append(energy.PlayAnimation(
        target, {_sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::EnergyFly); }}));
    if (isRebound)
        flight.Append(energy.PlayReboundAnimation(target));
    else
        flight.AppendCallback(this, &BonusWordsProgressAnimator::OnEnergyArrived);
    flight.OnKill(_pool->MakeReturnCallback(energy));
    flight.OnComplete(std::move(onComplete));
    return flight;
}

void BonusWordsProgressAnimator::OnEnergyArrived()
{
    Tweens::Kill(*_parts.Bottle);
    _parts.Bottle->SetScale(1);
    Tween::PunchScale(
        *_parts.Bottle, DictionaryProgressConfig::PunchDeltaScale, DictionaryProgressConfig::PunchScaleDuration, 1);
    _effects->GetFromPool<CollectEnergyEffect>(GetNode().WorldPosition(), *GetNode().Parent());
    _sounds->PlaySound(AudioName::BonusWordEnergyCollect);
}

void BonusWordsProgressAnimator::UpdateSliderAnimate(float targetValue)
{
    MoveBar(targetValue, DictionaryProgressConfig::AddSliderDuration);
}

void BonusWordsProgressAnimator::ResetSliderAnimate()
{
    MoveBar(0, DictionaryProgressConfig::ResetSliderDuration);
}

void BonusWordsProgressAnimator::MoveBar(float targetValue, float seconds)
{
    _filling.Kill();
    _filling = Tween::Value(this, _fill, targetValue, seconds, &BonusWordsProgressAnimator::SetBarFillAmount);
}

void BonusWordsProgressAnimator::PlayPulseAnimation()
{
    if (_pulse.IsPlaying())
        return;
    _parts.Light->SetActive(true);
    _parts.Light->SetScale(1);
    _pulse =
        Tween::PunchScale(
            *_parts.Light, DictionaryProgressConfig::PulseDeltaScale, DictionaryProgressConfig::PulseScaleDuration, 1)
            .SetLoops(-1)
            .SetLowFrameRate();
}

void BonusWordsProgressAnimator::StopPulseAnimation()
{
    _pulse.Kill();
    _parts.Light->SetActive(false);
}

void BonusWordsProgressAnimator::ShowTip(const std::string& word)
{
    const std::string text = ToUpper(word);
    if (_tip.IsPlaying() && _parts.TipText->Text() == text)
        return;
    _tip.Kill();
    _parts.TipText->SetText(text);
    Node& tip = *_parts.Tip;
    tip.SetSize({_parts.TipText->PreferredSize().X + 2 * TipMargin, tip.Size().Y});
    tip.MoveToFront();
    tip.SetActive(true);
    tip.SetScale(0);
    tip.SetOpacity(0);
    Sequence showing;
    showing.Append(Tween::Scale(tip, 1, 0.3f))
        .Join(Tween::Fade(tip, 1, 0.2f))
        .AppendInterval(1.7f)
        .Append(Tween::Scale(tip, 0, 0.3f))
        .Join(Tween::Fade(tip, 0, 0.25f))
        .AppendCallback(&tip, [](Node& self) { self.SetActive(false); });
    _tip = showing;
}

void BonusWordsProgressAnimator::OnDisable()
{
    StopPulseAnimation();
    _filling.Kill();
    _tip.Kill();
    _parts.Tip->SetActive(false);
}
