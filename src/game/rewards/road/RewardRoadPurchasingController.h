#pragma once

#include "base/events/Callback.h"
#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "game/advertising/rewarded/AdRewardedHandler.h"
#include "kit/goods/CurrencySourceType.h"
#include "kit/goods/GoodsMap.h"

#include <optional>

class AdsController;
class IPurchaser;
class RewardRoadController;

// Lets the player pay for a step of the road, with money or with a video. RewardRoadController learns of a completed
// purchase from GoodsIssuer, not from here.
class RewardRoadPurchasingController : public Component
{
public:
    void Construct();

    // About once a second.
    Event<bool> IsRewardedVideoAvailableEvent;

    void Setup(Callback<CurrencyMonetizationType> onPurchaseComplete, Callback<> onPurchaseFailed);
    void OnReset();

    void OnInAppButtonClick(const GoodsMap& items);
    // Whether a video has begun.
    bool OnRewardedButtonClick();

    void OnUpdate(float seconds) override;

private:
    void OnPurchaseFailed() { _onPurchaseFailed(); }
    void OnRewardedShowComplete();
    void OnRewardedHide();

    Service<IPurchaser> _purchaser;
    Service<AdsController> _ads;
    Service<const RewardRoadController> _road;
    std::optional<AdRewardedHandler> _adRewardedHandler;
    Callback<CurrencyMonetizationType> _onPurchaseComplete;
    Callback<> _onPurchaseFailed;
    bool _isRewardedShowComplete = false;
    float _timer = 0;
};
