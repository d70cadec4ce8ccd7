#pragma once

#include "base/json/Archive.h"
#include "services/store/ProductType.h"

// Current is what is charged, Old the crossed-out price beside it. With Rewarded an offer is paid by watching videos.
ENUM(PaymentConfigType, Current = 0, Old = 1, Rewarded = 2)

// One way to pay for an offer.
struct PaymentConfig
{
    // The id of the product in the store.
    std::string ConsoleId;
    float PriceUSD = 0;
    // Shown until the store provides its own text for the price.
    std::string Price;
    // The number of videos to watch.
    int PriceRewardedVideo = 0;
    ::ProductType ProductType = ::ProductType::Consumable;

    void Fields(Archive& a)
    {
        a("ConsoleId", ConsoleId);
        a("PriceUSD", PriceUSD);
        a("Price", Price);
        a("PriceRewardedVideo", PriceRewardedVideo);
        a("ProductType", ProductType);
    }
};

using PaymentConfigs = OrderedMap<PaymentConfigType, PaymentConfig>;

// Rejects a document with an offer that is paid for with videos but costs none.
inline void CheckPayment(const PaymentConfigs& payment)
{
    const PaymentConfig* videos = payment.Find(PaymentConfigType::Rewarded);
    RefuseIf(videos && videos->PriceRewardedVideo < 1, "the offer costs no video");
}
