#pragma once

#include "base/events/Event.h"
#include "game/store/offers/IPurchasingInfoProxy.h"
#include "kit/goods/CurrencySourceType.h"
#include "services/store/StoreFailureReason.h"

// The one way to sell for real money. A buyer prepares the goods, buys, and listens; it never credits them itself:
//
//     purchaser.PrepareGoods(offer->ProductId(), offer->Goods(), offer->ProductId(), CurrencySourceType::Shop);
//     purchaser.BuyItem(offer->ProductId(), "shop");
//
// What the game itself refuses fails inside that call; the store answers in a later frame.
class IPurchaser
{
public:
    virtual ~IPurchaser() = default;

    // A purchase that began in this run of the game is paid, and the player has its goods.
    Event<OfferPtr> OnPurchaseCompleteEvent;
    Event<StoreFailureReason> OnPurchaseFailedEvent;

    // What the product gives when it is delivered, also after a restart.
    virtual void PrepareGoods(
        const std::string& productId, const OrderedMap<ContainerItemType, int>& goods, const std::string& source,
        CurrencySourceType sourceType) = 0;
    // Runs whenever the product is delivered, before its goods are credited.
    virtual void PrepareOnBuyAction(const std::string& productId, Callback<> action) = 0;

    virtual void BuySaleItem(const std::string& consoleId, bool fromSaleDialog) = 0;
    virtual void BuyItem(const std::string& consoleId, const std::string& purchasePlace) = 0;
};
