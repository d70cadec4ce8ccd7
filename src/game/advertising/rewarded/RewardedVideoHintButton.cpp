#include "game/advertising/rewarded/RewardedVideoHintButton.h"

#include "game/advertising/AdsPlayerSettings.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/player/PlayerSettings.h"

RewardedVideoHintButton::RewardedVideoHintButton(
    RewardedPlacements placement, DialogNotificationScreen screen, Node& lightEffect, Node& tutorialCursor,
    Callback<Callback<>> showTutorial)
    : RewardVideoButton(placement, screen),
      _lightEffect(lightEffect),
      _tutorialCursor(tutorialCursor),
      _showTutorial(std::move(showTutorial))
{
}

void RewardedVideoHintButton::InitializeFromConfig(int tutorialShowLevel)
{
    _tutorialShowLevel = tutorialShowLevel;
    if (GetNode().IsActiveInTree())
        UpdateEffect();
}

void RewardedVideoHintButton::UpdateEffect()
{
    const bool isShown = IsNeedShowTutorialCursor();
    _lightEffect->SetActive(isShown);
    _tutorialCursor->SetActive(isShown);
    if (isShown)
        _analytics->TrackEventRewardedHintTutorialShown();
}

bool RewardedVideoHintButton::IsNeedShowTutorial() const
{
    return !_settings->IsRewardedHintUsed && _gates->IsUnlocked(SoftLaunchMechanicType::RewardedHintTutorial);
}

bool RewardedVideoHintButton::IsNeedShowTutorialCursor() const
{
    return IsNeedShowTutorial() && _tutorialShowLevel == _player->TotalLevelId.Get();
}

void RewardedVideoHintButton::ShowRewardedVideo()
{
    const bool isFirstUse = IsNeedShowTutorial();
    _settings->IsRewardedHintUsed = true;
    if (!isFirstUse)
        return PlayVideo();

    _showTutorial(Callback<>(this, &RewardedVideoHintButton::PlayVideo));
    UpdateEffect();
}
