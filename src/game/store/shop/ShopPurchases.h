#pragma once

#include "game/store/shop/items/StoreItemController.h"

class IPurchaser;
class InventoryController;
class PromotionsDialogPlacementController;
class SaleController;
class ShopList;
class ShopPurchasingViewAnimator;
class VideoPayments;

// What happens when a row of the shop is bought, with money or with videos; one purchase at a time. Its node has a
// RewardedVideoPurchasing and a ShopPurchasingViewAnimator.
class ShopPurchases : public Component
{
public:
    explicit ShopPurchases(ShopList& list) : _list(list) {}

    // When the shop opens, and when it has closed.
    void OnSetup();
    void OnReset();
    // A sale can end while the shop is open.
    void OnUpdate(float) override { HideEndedSale(); }

    // True from the tap on a buy button until the purchase and its animation are over.
    bool IsLocked() const { return _purchase || _animation.IsPlaying(); }
    ShopPurchasingViewAnimator& Animator() const;

    void OnBuyItemClick(const OfferPtr& offer, StoreItemController* item);
    void OnRewardedBuyItemClick(const OfferPtr& offer, StoreItemController* item, RewardedPlacements placement);

private:
    struct Purchase
    {
        OfferPtr Offer;
        // As they were at the tap: those of the money box change.
        GoodsMap Goods;
        PoolRef<StoreItemController> Item;
    };

    void OnVideoWatched(const Purchase& purchase);
    // True if this was the last video needed, so that the goods have been credited.
    bool PayWithVideo(const Purchase& purchase);
    void OnPurchaseComplete(const OfferPtr& offer);
    void OnPurchaseOver();
    // Tells the promotions, the sale and all rows of the shop that the offer was bought.
    void NotifyOfPurchase(const Purchase& purchase);
    void ShowDelivery(const Purchase& purchase);
    void HideEndedSale();

    // A plain reference, because the list belongs to the same dialog.
    ShopList& _list;
    Service<IPurchaser> _purchaser;
    Service<SaleController> _sales;
    Service<PromotionsDialogPlacementController> _promotions;
    Service<VideoPayments> _videos;
    Service<InventoryController> _inventory;

    // The current purchase, until the store has answered or the video has ended.
    std::optional<Purchase> _purchase;
    Tween _animation;
};
