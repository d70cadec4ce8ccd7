#include "game/advertising/rewarded/RewardVideoButton.h"

#include "base/log/Dbg.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/AdvertisingRules.h"

RewardVideoButton::RewardVideoButton(RewardedPlacements placement, DialogNotificationScreen screen)
    : _placement(placement),
      _screen(screen)
{
}

void RewardVideoButton::Construct()
{
    _handler.emplace(*_ads, _screen, Callback<>(this, &RewardVideoButton::OnRewardedStart));
}

void RewardVideoButton::OnCreate()
{
    _stateView = Find<IButtonStateView>();
    GetButton().OnClick.Add(this, &RewardVideoButton::ShowRewardedVideo);
}

void RewardVideoButton::ShowRewardedVideo()
{
    OnButtonClick();
    _handler->Show(
        _placement,
        [self = Ref<RewardVideoButton>(this), listenersAtTap = OnComplete]
        {
            if (self && self->IsEnabled())
                self->OnRewardedComplete();
            else
                listenersAtTap();
        });
}

void RewardVideoButton::UpdateButton()
{
    const bool isAvailable = !_rules->Current().AllowRewadedButtonInactiveState || _ads->CanShow(_placement);
    if (_stateView)
        _stateView->UpdateState(isAvailable);
    OnStateChanged(isAvailable);
}

void RewardVideoButton::OnDisable()
{
    Dbg::Log("OnDisable");
}

void RewardVideoButton::OnPause(bool isPaused)
{
    if (!isPaused && IsEnabled())
        UpdateButton();
}

void RewardVideoButton::OnUpdate(float seconds)
{
    if (_updateCounter <= 0)
    {
        _updateCounter = UpdateTime;
        UpdateButton();
    }
    _updateCounter -= seconds;
}
