#pragma once

#include "engine/app/ForeignScreen.h"
#include "services/ads/HouseAdsPresenter.h"

class Button;
class Chip;
class Label;
class ProgressBar;
class RadialProgressView;

// A postcard over the whole screen. A video can be left at any time and counts down to its reward; an interstitial
// shows its close button when its few seconds are over. Neither closes by itself.
class HouseAdScreen : public ForeignScreen
{
public:
    explicit HouseAdScreen(HouseAdRequest request) : _request(std::move(request)) {}

    bool IsVideo() const { return _request.IsVideo; }
    HouseAdResult Result() const { return {.IsWatched = IsTimeOver(), .IsClicked = _isClicked}; }

    void Build(Node& root) override;
    void OnUpdate(float seconds) override;
    void OnBack() override;
    // If the window is closed during the advertisement, the game still gets the result and pays an earned reward.
    bool AnswersBeforeQuit() const override { return true; }

private:
    bool IsTimeOver() const { return _seconds >= _request.Seconds(); }
    void AddCaption(Node& parent);
    void AddHeader(Node& parent);
    void UpdateCountdown();

    const HouseAdRequest _request;
    double _seconds = 0;
    int _shownSecondsLeft = -1;
    bool _isClicked = false;
    Ref<Button> _close;
    // Only for a video.
    Ref<Chip> _chip;
    Ref<ProgressBar> _bar;
    // Only for an interstitial.
    Ref<RadialProgressView> _ring;
    Ref<Label> _number;
};
