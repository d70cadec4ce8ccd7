#pragma once

#include "game/store/shop/items/StoreItemController.h"

class AppAnalytics;
class RewardChestMechanicController;
class ShopGifts;

// Today's gift, waiting or collected.
class GiftStoreItemView : public StoreRowView
{
public:
    void LayOut();

    void UpdateView(const IStoreBundleViewConfigProvider& offer) override;

private:
    Service<ShopGifts> _gifts;
    Ref<Node> _button;
    Ref<Node> _doneImage;
};

// Opens the chest of today's gift, once a day.
class GiftStoreItemController : public StoreItemController
{
public:
    static GiftStoreItemController& Build(Node& parent);

    // When the gift is collected; forgotten when the row goes back to its pool.
    Callback<> OnClick;

    void OnReset() override;

protected:
    void SetupPurchasingButton() override;

private:
    void OnBuy();
    void OnRewardScreenHidden();

    Service<ShopGifts> _gifts;
    Service<RewardChestMechanicController> _chests;
    Service<AppAnalytics> _analytics;
};
