#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class Image;
class PlayerSettings;
class RateAppController;

// Asks whether the player wants to rate the game. The stars can be tapped, but do not affect what happens next.
class RateAppDialogControllerV2 : public BaseDialogController
{
public:
    static RateAppDialogControllerV2& Build(Node& parent);

    void OnSetup() override;

protected:
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void AddStars();
    void OnStarClick(size_t count);
    void ShowStars(size_t count);
    void OnRateClick();
    void OnLaterClick();

    Service<RateAppController> _controller;
    Service<const PlayerSettings> _player;
    Service<AppAnalytics> _analytics;
    std::vector<Ref<Image>> _stars;
    int _starsClickCount = 0;
    std::string _answer;
};
