#pragma once

#include "game/store/shop/items/StoreItemController.h"

class AppAnalytics;
class RewardChestMechanicController;
class ShopGifts;

// Today's gift, waiting or collected.
class GiftStoreItemView : public StoreRowView
{
public:
    using Super = StoreRowView;

    void Construct(ShopGifts& gifts) { _gifts = &gifts; }
    void LayOut();

    void UpdateView(const IStoreBundleViewConfigProvider& offer) override;

private:
    ShopGifts* _gifts = nullptr;
    Ref<Node> _button;
    Ref<Node> _doneImage;
};

// Opens the chest of today's gift, once a day.
class GiftStoreItemController : public StoreItemController
{
public:
    using Super = StoreItemController;

    static GiftStoreItemController& Build(Node& parent);
    void Construct(ShopGifts& gifts, RewardChestMechanicController& chests, AppAnalytics& analytics);

    // When the gift is collected; forgotten when the row goes back to its pool.
    Callback<> OnClick;

    void OnReset() override;

protected:
    void SetupPurchasingButton() override;

private:
    void OnBuy();
    void OnRewardScreenHidden();

    ShopGifts* _gifts = nullptr;
    RewardChestMechanicController* _chests = nullptr;
    AppAnalytics* _analytics = nullptr;
};
