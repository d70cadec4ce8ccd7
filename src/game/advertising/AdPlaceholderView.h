#pragma once

#include "ads/fullscreen/PlaceholderView.h"

class Advertise;
class AppAnalytics;
class Clocks;
class PointerInput;

// Covers the game and stops its time behind an advertisement. The player sees it until the advertisement starts.
class AdPlaceholderView : public PlaceholderView
{
public:
    static constexpr const char* AdTypeRewarded = "rv";
    static constexpr const char* AdTypeInterstitial = "inters";

    static AdPlaceholderView& Build(Node& parent);
    void Construct(Advertise& advertise);

    // The format of the advertisement, for reports. The controllers set it before each show.
    std::string AdType;

    void OnPointerClick(PointerEvent&) override {}
    void OnUpdate(float seconds) override;

protected:
    Task<> OnShow() override;
    Task<> OnHide() override;

private:
    Service<AppAnalytics> _analytics;
    Service<Clocks> _clocks;
    Service<const PointerInput> _pointer;
    double _previousTimeScale = 1;
    bool _isShown = false;
    bool _isClicked = false;
    bool _wasHeld = false;
};
