#pragma once

#include "game/store/offers/IPurchasingInfoProxy.h"

// An offer that only knows its price.
class PaymentConfigProxy : public IPurchasingInfoProxy
{
public:
    PaymentConfigProxy(std::string offerId, PaymentConfigs paymentConfig)
        : _offerId(std::move(offerId)),
          _paymentConfig(std::move(paymentConfig))
    {
    }

    const std::string& OfferId() const override { return _offerId; }
    StoreProductType Type() const override { return StoreProductType::Rewarded; }
    const OrderedMap<ContainerItemType, int>& Goods() const override { return _noGoods; }
    const PaymentConfigs& GetPaymentConfigs() const override { return _paymentConfig; }

private:
    const std::string _offerId;
    const PaymentConfigs _paymentConfig;
    const OrderedMap<ContainerItemType, int> _noGoods;
};

// An offer that costs one video.
class SimpleRewardedPurchasingInfoProxy : public PaymentConfigProxy
{
public:
    explicit SimpleRewardedPurchasingInfoProxy(std::string offerId)
        : PaymentConfigProxy(std::move(offerId), {{PaymentConfigType::Rewarded, {.PriceRewardedVideo = 1}}})
    {
    }
};
