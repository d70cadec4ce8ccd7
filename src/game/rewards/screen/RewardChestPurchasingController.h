#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "game/advertising/AdPlacements.h"
#include "game/rewards/chests/IRewardProxy.h"
#include "game/store/offers/IPurchasingInfoProxy.h"
#include "kit/goods/CurrencySourceType.h"

class AppAnalytics;
class InventoryController;
class IPurchaser;
class PurchaseButtonController;

// Sells the bonus of a chest, or gives it for a video. Its node has a RewardedVideoPurchasing.
class RewardChestPurchasingController : public Component
{
public:
    struct Deal
    {
        Ref<PurchaseButtonController> BuyButton;
        // Both are called when the player has got the bonus.
        Callback<> OnInAppPurchaseComplete;
        Callback<> OnRewardedPurchaseComplete;
        OfferPtr Offer;
        std::shared_ptr<IRewardProxy> Chest;
        RewardedPlacements Placement = RewardedPlacements::None;
        CurrencySourceType SourceType = CurrencySourceType::Meta;
        bool IsConfirmation = false;
    };

    // The store or a video is open between these two. The second one may be raised more than once.
    Event<> OnPurchasingStart;
    Event<> OnPurchasingFinish;

    void Setup(Deal deal);
    void OnReset();

private:
    void Begin();
    void OnInAppBuyButtonClick(const OfferPtr& offer);
    void OnRewardedBuyButtonClick(const OfferPtr& offer, RewardedPlacements placement);
    void OnPurchaseComplete(const OfferPtr& offer);
    void OnRewardedShowComplete(const std::shared_ptr<IRewardProxy>& chest, CurrencySourceType sourceType);
    // The purchase or the video is over, with or without the bonus.
    void OnEnded();

    Service<IPurchaser> _purchaser;
    Service<InventoryController> _inventory;
    Service<AppAnalytics> _analytics;
    Deal _deal;
};
