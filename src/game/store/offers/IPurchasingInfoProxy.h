#pragma once

#include "kit/goods/ContainerItemType.h"
#include "kit/goods/PaymentConfig.h"
#include "kit/goods/StoreProductType.h"

#include <memory>

// An offer, whoever sells it: what it contains and how it is paid for.
class IPurchasingInfoProxy
{
public:
    virtual ~IPurchasingInfoProxy() = default;

    virtual const std::string& OfferId() const = 0;
    virtual StoreProductType Type() const = 0;
    // Empty when the seller decides what is given, as with chests.
    virtual const OrderedMap<ContainerItemType, int>& Goods() const = 0;
    virtual const PaymentConfigs& GetPaymentConfigs() const = 0;

    // Null when the offer has none of that type.
    const PaymentConfig* TryGetPaymentConfig(PaymentConfigType type) const { return GetPaymentConfigs().Find(type); }
    bool IsPaymentMethodRewarded() const { return TryGetPaymentConfig(PaymentConfigType::Rewarded); }
    // The product to buy in the store; empty for an offer without a current price.
    std::string ProductId() const;
    // How many videos pay for it; 0 for an offer that costs money.
    int PriceInVideos() const;
    int AmountOf(ContainerItemType goods) const;
    bool IsEqual(const IPurchasingInfoProxy& other) const;
};

// Shared, so that an offer in use stays valid when the catalogue is rebuilt.
using OfferPtr = std::shared_ptr<const IPurchasingInfoProxy>;

namespace PurchasingInfoProxyHelper
{
// Offers are equal if they have the same current product, or the same product for payment with videos.
bool IsEqual(const IPurchasingInfoProxy& a, const IPurchasingInfoProxy& b);
}
