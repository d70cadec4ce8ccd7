#pragma once

#include "game/advertising/rewarded/AdRewardedHandler.h"
#include "game/advertising/rewarded/ButtonStateView.h"

#include <optional>

class AdvertisingRules;

// Makes the button of its node play a rewarded video. An IButtonStateView on the same node shows whether a video is
// available; if none is, a tap shows a toast.
class RewardVideoButton : public Component
{
public:
    // Seconds between two checks for a video.
    static constexpr float UpdateTime = 1;

    RewardVideoButton(RewardedPlacements placement, DialogNotificationScreen screen);
    void Construct();

    // Raised when the reward is earned, even if the button has been hidden or destroyed since the tap. So let a service
    // own the listener that credits it.
    Event<> OnComplete;
    // Raised when a video has started. (OnStart is already a method of every component.)
    Event<> OnVideoStart;
    Event<> OnButtonClick;
    // Raised after each check, with whether the button should look available.
    Event<bool> OnStateChanged;

    RewardedPlacements Placement() const { return _placement; }
    void SetPlacement(RewardedPlacements placement) { _placement = placement; }
    Button& GetButton() const { return *Find<Button>(); }

    virtual void ShowRewardedVideo();
    virtual void UpdateButton();

    void OnCreate() override;
    void OnEnable() override { UpdateButton(); }
    void OnDisable() override;
    void OnPause(bool isPaused) override;
    void OnUpdate(float seconds) override;

protected:
    virtual void OnRewardedComplete() { OnComplete(); }

private:
    void OnRewardedStart() { OnVideoStart(); }

    RewardedPlacements _placement;
    DialogNotificationScreen _screen;
    Service<AdsController> _ads;
    Service<AdvertisingRules> _rules;
    std::optional<AdRewardedHandler> _handler;
    Ref<IButtonStateView> _stateView;
    float _updateCounter = 0;
};
