#pragma once

#include "kit/goods/StoreProductType.h"

#include <cstdint>
#include <optional>
#include <string>

// The category of a player, based on the money they have spent.
ENUM(PurchaserType, None = 0, Minnow = 1, Dolphin = 2, Whale = 3)

// The data of a purchase for reports. The shop fills it in from the store's product and its offer.
struct PurchaseReport
{
    std::string StoreId;
    StoreProductType ProductType = StoreProductType::Coins;
    // In the player's currency, as decimal text: "4.02".
    std::string LocalPrice;
    std::string Currency;
    float PriceUsd = 0;
    // The earlier price, if the offer names one.
    std::optional<float> OldPriceUsd;
    std::string Receipt;
    std::string OrderId;
    bool IsWebShop = false;
    // Purchases of products without an offer are not reported to our own server.
    bool HasOffer = true;

    // The local price in millionths, or 0 without a price. Any further digits are dropped.
    int64_t LocalPriceMicros() const;
};
