#pragma once

#include "engine/controls/ScrollView.h"
#include "game/store/shop/items/StoreItemController.h"

class AdsController;
class EconomySettings;
class GiftStoreItemController;
class MoneyBoxController;
class PlayerSettings;
class SaleController;
class ShopGifts;
class ShopPurchases;
class StoreActivitiesController;
class StoreViewRemoteConfig;

// The rows of the shop: which offers there are, in which order, and how they come and go. Its node has a ScrollView.
class ShopList : public Component
{
public:
    // The short form ends in the button for all offers.
    static ShopList& Build(Node& parent, const Place& place, float topMargin);

    // Where the rows send their taps.
    void SetPurchases(ShopPurchases& purchases);
    Button& MaximizeButton() const;

    // The gift is listed although it has not been introduced yet.
    bool IsFreeGiftTutorialMode = false;

    // Both fill the empty list and return the animation in which the rows appear. ShowMinimized shows the offers that
    // the configuration has chosen for the short form, as many as fit.
    Sequence ShowMinimized();
    Sequence ShowMaximized();
    Sequence AnimateClearAll();
    void ClearElements();

    bool IsAnimated() const;
    bool HasSaleItem() const { return bool(_promotionItem); }
    // Null when there is none.
    GiftStoreItemController* GiftItem() const;
    // Shows again what CreateSaleItem has hidden.
    Sequence HideSaleItem();
    // Tells every row.
    void OnPurchaseComplete(const std::string& offerId);
    void UpdateStates();
    // Notices when the player gets "no ads" in another way: from the account, or through an earlier purchase.
    void OnUpdate(float seconds) override;

private:
    bool IsBundleAvailable(const IPurchasingInfoProxy& offer, bool isMaximizeMode) const;
    bool IsGiftAvailable(const std::string& offerId, bool isMaximizeMode) const;
    // Null for an offer that is not to be shown, or cannot be.
    StoreItemController* CreateShopItem(const ShopOfferPtr& offer);
    StoreItemController* GetItemFromPool(StoreProductType type);
    void CreateActivitiesItem();
    // Hides the rows that sell the same goods for more money.
    void CreateSaleItem();
    Sequence Appear();
    // From the top down.
    std::vector<StoreItemController*> Items() const;
    Node& Content() const { return Find<ScrollView>()->Content(); }

    Service<EconomySettings> _economy;
    Service<StoreViewRemoteConfig> _config;
    Service<SaleController> _sales;
    Service<StoreActivitiesController> _activities;
    Service<ShopGifts> _gifts;
    Service<MoneyBoxController> _moneyBox;
    Service<AdsController> _ads;
    Service<PlayerSettings> _player;
    Service<UIElementsPool> _pool;

    Ref<ShopPurchases> _purchases;
    Ref<ShopItemAnimator> _maximizeRow;
    bool _hasNoAds = false;
    PoolRef<StoreItemController> _promotionItem;
};
