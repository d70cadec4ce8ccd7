#pragma once

#include "game/advertising/rewarded/RewardVideoButton.h"

class AdsPlayerSettings;
class AppAnalytics;
class PlayerSettings;
class SoftLaunchController;

// The video button of a level. Before the very first video it lets a dialog explain what the player will get.
class RewardedVideoHintButton : public RewardVideoButton
{
public:
    // lightEffect and tutorialCursor draw attention to the button in the tutorial's level. showTutorial opens the
    // dialog that explains it; the callback that it receives plays the video.
    RewardedVideoHintButton(
        RewardedPlacements placement, DialogNotificationScreen screen, Node& lightEffect, Node& tutorialCursor,
        Callback<Callback<>> showTutorial);

    // The total level in which light and cursor are shown.
    void InitializeFromConfig(int tutorialShowLevel);
    void UpdateEffect();
    bool IsNeedShowTutorial() const;
    bool IsNeedShowTutorialCursor() const;

    void ShowRewardedVideo() override;

private:
    void PlayVideo() { RewardVideoButton::ShowRewardedVideo(); }

    Ref<Node> _lightEffect;
    Ref<Node> _tutorialCursor;
    Callback<Callback<>> _showTutorial;
    Service<SoftLaunchController> _gates;
    Service<PlayerSettings> _player;
    Service<AdsPlayerSettings> _settings;
    Service<AppAnalytics> _analytics;
    std::optional<int> _tutorialShowLevel;
};
