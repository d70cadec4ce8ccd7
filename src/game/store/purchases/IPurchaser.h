#pragma once

#include "base/events/Event.h"
#include "game/store/offers/IPurchasingInfoProxy.h"
#include "kit/goods/CurrencySourceType.h"
#include "services/store/StoreFailureReason.h"

// The only way to sell something for real money. Callers prepare the goods, start the purchase and listen for its end;
// they never credit the goods themselves:
//
//     purchaser.PrepareGoods(offer->ProductId(), offer->Goods(), offer->ProductId(), CurrencySourceType::Shop);
//     purchaser.BuyItem(offer->ProductId(), "shop");
//
// If the game itself refuses the purchase, it fails within that call. The store answers in a later frame.
class IPurchaser
{
public:
    virtual ~IPurchaser() = default;

    // Raised when a purchase that started in this run of the game is paid for and its goods are credited.
    Event<OfferPtr> OnPurchaseCompleteEvent;
    Event<StoreFailureReason> OnPurchaseFailedEvent;

    // Saves what the product gives when it is delivered, so that this works even after a restart.
    virtual void PrepareGoods(
        const std::string& productId, const OrderedMap<ContainerItemType, int>& goods, const std::string& source,
        CurrencySourceType sourceType) = 0;
    // Runs whenever the product is delivered, before its goods are credited.
    virtual void PrepareOnBuyAction(const std::string& productId, Callback<> action) = 0;

    virtual void BuySaleItem(const std::string& consoleId, bool fromSaleDialog) = 0;
    virtual void BuyItem(const std::string& consoleId, const std::string& purchasePlace) = 0;
};
