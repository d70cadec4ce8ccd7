#pragma once

#include "engine/nodes/Component.h"
#include "game/advertising/rewarded/AdRewardedHandler.h"

#include <optional>

// Plays the videos that pay for the offers of a screen.
class RewardedVideoPurchasing : public Component, public IAdRewardedHandler
{
public:
    // If there is no video, a toast at notificationPlacement says so.
    explicit RewardedVideoPurchasing(DialogNotificationScreen notificationPlacement)
        : _notificationPlacement(notificationPlacement)
    {
    }

    void Construct(AdsController& ads) { _handler.emplace(ads, _notificationPlacement); }

    bool Show(RewardedPlacements placement, Callback<> onComplete, Callback<> onHide = {}) override
    {
        return _handler->Show(placement, std::move(onComplete), std::move(onHide));
    }

private:
    const DialogNotificationScreen _notificationPlacement;
    std::optional<AdRewardedHandler> _handler;
};
