#include "game/aquarium/progress/AquariumCompleteAnimator.h"

#include "engine/drawing/shapes/ParticleView.h"
#include "game/screens/navigation/NavBarController.h"
#include "kit/sound/SoundManager.h"

namespace
{
constexpr float CelebrationStepDuration = 0.3f;
}

Sequence AquariumCompleteAnimator::PlayShowAquariumComplete()
{
    _effects->SetOpacity(0);
    Sequence sequence;
    sequence.Append(Tween::Fade(*_controls, 0, CelebrationStepDuration))
        .AppendCallback(this, [](AquariumCompleteAnimator& self) { self.SetPanelVisible(true); })
        .AppendCallback(this, &AquariumCompleteAnimator::StartEffect)
        .Append(Tween::Fade(*_effects, 1, CelebrationStepDuration));
    for (const auto& text : _texts)
        AppendPop(sequence, *text);
    AppendPop(sequence, *_button);
    return sequence;
}

void AquariumCompleteAnimator::AppendPop(const Sequence& sequence, Node& node) const
{
    node.SetScale(0);
    sequence.AppendCallback(_sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::BingoBallHide); })
        .Append(Tween::Scale(node, 1, CelebrationStepDuration).SetEase(Ease::OutBack));
}

void AquariumCompleteAnimator::StartEffect()
{
    _effects->Find<ParticleView>()->Play();
    _sounds->PlaySound(AudioName::AqauriumComplete);
}

Sequence AquariumCompleteAnimator::PlayHideAquariumComplete()
{
    _effects->Find<ParticleView>()->Stop();
    Sequence sequence;
    sequence.Append(Tween::Scale(*_button, 0, CelebrationStepDuration).SetEase(Ease::InBack))
        .Append(Tween::Fade(*_effects, 0, CelebrationStepDuration));
    for (const auto& text : _texts)
        sequence.Join(Tween::Scale(*text, 0, CelebrationStepDuration).SetEase(Ease::InBack));
    return sequence.AppendCallback(this, [](AquariumCompleteAnimator& self) { self.SetPanelVisible(false); })
        .Append(Tween::Fade(*_controls, 1, CelebrationStepDuration));
}

void AquariumCompleteAnimator::SetPanelVisible(bool isVisible)
{
    _effects->Find<ParticleView>()->Clear();
    GetNode().SetActive(isVisible);
    _controls->SetActive(!isVisible);
    _navBar->SetButtonsVisible(!isVisible);
    _navBar->SetDragLocked(isVisible);
}
