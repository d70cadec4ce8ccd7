#pragma once

#include "game/store/offers/IPurchasingInfoProxy.h"
#include "game/store/offers/OfferViewData.h"
#include "kit/goods/StoreBundleConfig.h"

// An offer that the shop can show.
class IStoreBundleViewConfigProvider : public IPurchasingInfoProxy
{
public:
    virtual OfferViewData GetView(const LocalizationUtils& texts) const = 0;
};

using ShopOfferPtr = std::shared_ptr<const IStoreBundleViewConfigProvider>;

// The offer that one record describes.
class StoreBundleViewConfigProvider : public IStoreBundleViewConfigProvider
{
public:
    explicit StoreBundleViewConfigProvider(StoreBundleConfig config) : _config(std::move(config)) {}

    const std::string& OfferId() const override { return _config.OfferId; }
    StoreProductType Type() const override { return _config.Type; }
    const OrderedMap<ContainerItemType, int>& Goods() const override { return _config.Containers; }
    const PaymentConfigs& GetPaymentConfigs() const override { return _config.PaymentConfig; }
    OfferViewData GetView(const LocalizationUtils& texts) const override;

    // The money box sells what it holds right now.
    void SetCoins(int coins) { _config.Containers.Set(ContainerItemType::Coins, coins); }

private:
    StoreBundleConfig _config;
};
