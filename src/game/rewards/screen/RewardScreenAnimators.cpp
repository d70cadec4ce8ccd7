#include "game/rewards/screen/RewardScreenAnimators.h"

#include "game/rewards/chests/RewardAnimationConfig.h"
#include "game/screens/scenery/CheerScenery.h"
#include "kit/effects/flying/BonusElementView.h"
#include "kit/effects/LightEffect.h"
#include "kit/sound/SoundManager.h"

RewardScreenAnimator::RewardScreenAnimator(CheerScenery& background, Node& content)
    : _background(background),
      _content(content)
{
}

Sequence RewardScreenAnimator::PlayShowScreenAnimation()
{
    ResetComponents();
    return Fade(1, RewardAnimationConfig::ShowCompletionScreenDuration);
}

Sequence RewardScreenAnimator::PlayHideScreenAnimation()
{
    return Fade(0, RewardAnimationConfig::HideCompletionScreenDuration);
}

void RewardScreenAnimator::ResetComponents()
{
    _background->Setup(false);
    _content->SetOpacity(0);
}

Sequence RewardScreenAnimator::Fade(float opacity, float seconds)
{
    Sequence fading;
    return fading.Append(_background->GetFadeAnimation(opacity, seconds)).Join(Tween::Fade(_content, opacity, seconds));
}

Sequence RewardScreenContentAnimator::PlayRewardMoveAnimation(Color effectColor, bool isExtra)
{
    using namespace RewardAnimationConfig;
    // Sparks in the colour of the light would not be visible in front of it.
    SetEffectColors(effectColor, Colors::Sun);
    _sounds->PlaySound(isExtra ? AudioName::RewardChestExtraFly : AudioName::RewardChestFly);

    Sequence flight;
    return flight
        .Append(
            Tween::Jump(_parts.Chest, _parts.ChestParent->WorldCenter(), MoveRewardJumpPower, 1, MoveRewardDuration))
        .Join(Tween::Scale(_parts.Chest, MoveRewardTargetScale, MoveRewardDuration))
        .Append(Tween::Fade(_parts.Light, 1, MoveRewardShowEffectsDuration))
        .AppendCallback(this, &RewardScreenContentAnimator::StartEffects);
}

void RewardScreenContentAnimator::StartEffects()
{
    _parts.Rays->PlayAnimation();
    _parts.Sparks->Play();
}

Sequence RewardScreenContentAnimator::PlayOpenRewardAnimation(Callback<> openAction, bool isExtra)
{
    using namespace RewardAnimationConfig;
    _sounds->PlaySound(isExtra ? AudioName::RewardChestExtraOpen : AudioName::RewardChestOpen);

    Sequence opening;
    return opening.Append(Tween::MoveY(_parts.Chest, OpenMoveOffsetY, OpenDuration))
        .Join(Tween::Scale(_parts.Chest, MoveRewardTargetScale + OpenIncreaseScale, OpenDuration))
        .Join(GetReboundChestAnimation())
        .AppendCallback(std::move(openAction))
        .Append(Tween::Move(_parts.Chest, {}, OpenResetDuration))
        .Join(Tween::Scale(_parts.Chest, MoveRewardTargetScale, OpenResetDuration));
}

Sequence RewardScreenContentAnimator::GetReboundChestAnimation()
{
    using namespace RewardAnimationConfig;
    constexpr float legSeconds = OpenDuration / (2 * OpenMoveOffsetCycles);
    Sequence shaking;
    for (int i = 0; i < OpenMoveOffsetCycles; ++i)
        shaking.Append(Tween::MoveX(_parts.Chest, -OpenReboundOffsetX, legSeconds))
            .Append(Tween::MoveX(_parts.Chest, OpenReboundOffsetX, legSeconds));
    return shaking;
}

Tween RewardScreenContentAnimator::PlayShowSubmitButtonAnimation()
{
    return Tween::Fade(_parts.Buttons, 1, RewardAnimationConfig::ShowCompletionScreenDuration);
}

Sequence RewardScreenContentAnimator::ShowBonusView(Event<>& returnToPoolEvent, Vec2 viewPlace, int rewardCoins)
{
    auto& bonus =
        _pool->GetFromPool<BonusCoinsView>(viewPlace, RewardAnimationConfig::OpenBonusCoinViewScale, *_parts.Chest);
    bonus.SetupView(rewardCoins);
    returnToPoolEvent.Add(_pool->MakeReturnCallback(bonus));
    return bonus.PlayAppearAnimation();
}

void RewardScreenContentAnimator::ResetRewardImage(Vec2 startPosition)
{
    _parts.Chest->SetWorldPosition(startPosition + Vec2{RewardAnimationConfig::RewardAppearOffsetX, 0});
    _parts.Chest->SetScale(RewardAnimationConfig::MoveRewardStartScale);
}

void RewardScreenContentAnimator::ResetComponents()
{
    _parts.Light->SetOpacity(0);
    _parts.Rays->ResetAnimation();
    _parts.Buttons->SetOpacity(0);
    _parts.Sparks->Stop();
    _parts.Sparks->Clear();
}

void RewardScreenContentAnimator::SetEffectColors(Color light, Color sparks)
{
    _parts.Rays->Setup(light);
    _parts.Sparks->SetColor(sparks);
}
