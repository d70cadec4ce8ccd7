#pragma once

#include "kit/goods/StoreProductType.h"

#include <cstdint>
#include <optional>
#include <string>

// What a player is called by the money spent.
ENUM(PurchaserType, None = 0, Minnow = 1, Dolphin = 2, Whale = 3)

// What reports tell of a purchase. The shop fills it in from the store's product and its offer.
struct PurchaseReport
{
    std::string StoreId;
    StoreProductType ProductType = StoreProductType::Coins;
    // In the player's currency, as decimal text: "4.02".
    std::string LocalPrice;
    std::string Currency;
    float PriceUsd = 0;
    // Of an offer that names an earlier price.
    std::optional<float> OldPriceUsd;
    std::string Receipt;
    std::string OrderId;
    bool IsWebShop = false;
    // Of a product that is not among the offers our own server hears nothing.
    bool HasOffer = true;

    // Millionths of the local price, from its digits; what lies behind them is dropped. 0 without a price.
    int64_t LocalPriceMicros() const;
};
