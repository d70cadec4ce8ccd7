#pragma once

#include "game/store/offers/StoreBundleViewConfigProvider.h"
#include "game/store/promotions/PromotionConfigs.h"

// What the dialog of a promotion is set up with: its offers, texts and pictures. It never changes.
class IPromotionDialogViewConfigProvider
{
public:
    explicit IPromotionDialogViewConfigProvider(const IPromotionConfig& record) : _id(record.Id), _group(record.Group)
    {
    }
    virtual ~IPromotionDialogViewConfigProvider() = default;

    const std::string& PromotionId() const { return _id; }
    const std::string& PromotionGroup() const { return _group; }
    virtual std::vector<OfferPtr> PurchasingInfoList() const = 0;
    virtual OfferViewData GetView(const LocalizationUtils& texts) const;

private:
    const std::string _id;
    const std::string _group;
};

using PromotionPtr = std::shared_ptr<const IPromotionDialogViewConfigProvider>;

// One of several offers in a promotion.
class PromotionPurchasingInfoProxy : public IPurchasingInfoProxy
{
public:
    explicit PromotionPurchasingInfoProxy(PromotionBundleConfig bundle) : _bundle(std::move(bundle)) {}

    const std::string& OfferId() const override { return _bundle.OfferId; }
    StoreProductType Type() const override { return StoreProductType::Sale; }
    const OrderedMap<ContainerItemType, int>& Goods() const override { return _bundle.Containers; }
    const PaymentConfigs& GetPaymentConfigs() const override { return _bundle.PaymentConfig; }

private:
    const PromotionBundleConfig _bundle;
};

// A promotion with a single offer, which is this object itself.
class SaleDialogConfigProvider : public IPromotionDialogViewConfigProvider,
                                 public IStoreBundleViewConfigProvider,
                                 public std::enable_shared_from_this<SaleDialogConfigProvider>
{
public:
    SaleDialogConfigProvider(const IPromotionConfig& record, PromotionBundleConfig bundle)
        : IPromotionDialogViewConfigProvider(record),
          _bundle(std::move(bundle))
    {
    }

    std::vector<OfferPtr> PurchasingInfoList() const override { return {shared_from_this()}; }
    OfferViewData GetView(const LocalizationUtils& texts) const override
    {
        return IPromotionDialogViewConfigProvider::GetView(texts);
    }

    const std::string& OfferId() const override { return _bundle.OfferId; }
    StoreProductType Type() const override { return StoreProductType::Sale; }
    const OrderedMap<ContainerItemType, int>& Goods() const override { return _bundle.Containers; }
    const PaymentConfigs& GetPaymentConfigs() const override { return _bundle.PaymentConfig; }

private:
    const PromotionBundleConfig _bundle;
};

// A sale for a limited time, which the shop shows as well.
class DiscountOfferDialogConfigProvider : public SaleDialogConfigProvider
{
public:
    explicit DiscountOfferDialogConfigProvider(const DiscountOfferConfig& record);
    // Uses the bundle's goods, name and picture. The bundle's price becomes the old price, and the sale is in no group.
    DiscountOfferDialogConfigProvider(const BundleSaleConfig& record, const StoreBundleConfig& bundle);

    int OfferTimerMinutes() const { return _minutes; }
    // The shop's bundle that is on sale; empty for a sale with its own goods.
    const std::optional<StoreBundleConfig>& GetStoreBundleConfig() const { return _storeBundle; }
    OfferViewData GetView(const LocalizationUtils& texts) const override;

private:
    const BundleDialogConfigView _view;
    const int _minutes;
    std::optional<StoreBundleConfig> _storeBundle;
};

class InstantSaleDialogConfigProvider : public SaleDialogConfigProvider
{
public:
    explicit InstantSaleDialogConfigProvider(const InstantSaleConfig& record)
        : SaleDialogConfigProvider(record, record.Bundle),
          _view(record.View)
    {
    }

    OfferViewData GetView(const LocalizationUtils& texts) const override;

private:
    const BundleDialogConfigView _view;
};

class InstantSpinsDialogConfigProvider : public SaleDialogConfigProvider
{
public:
    explicit InstantSpinsDialogConfigProvider(const InstantSpinsConfig& record)
        : SaleDialogConfigProvider(record, record.Bundle)
    {
    }

    OfferViewData GetView(const LocalizationUtils& texts) const override;
};

class UniqueNoAdsBonusDialogConfigProvider : public SaleDialogConfigProvider
{
public:
    explicit UniqueNoAdsBonusDialogConfigProvider(const UniqueNoAdsBonusConfig& record)
        : SaleDialogConfigProvider(record, record.Bundle)
    {
    }
};

class UniqueDesiredHintPromotionDialogConfigProvider : public IPromotionDialogViewConfigProvider
{
public:
    explicit UniqueDesiredHintPromotionDialogConfigProvider(const UniqueDesiredHintConfig& record);

    std::vector<OfferPtr> PurchasingInfoList() const override { return _offers; }

private:
    std::vector<OfferPtr> _offers;
};

class NoAdsAndBonusDialogConfigProvider : public IPromotionDialogViewConfigProvider
{
public:
    explicit NoAdsAndBonusDialogConfigProvider(const NoAdsAndBonusConfig& record);

    std::vector<OfferPtr> PurchasingInfoList() const override { return _offers; }

private:
    std::vector<OfferPtr> _offers;
};
