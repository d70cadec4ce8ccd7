#pragma once

#include "kit/goods/ContainerItemType.h"
#include "kit/goods/PaymentConfig.h"
#include "kit/goods/StoreProductType.h"

// A text by locale name.
using TextMap = OrderedMap<std::string, std::string>;

// The texts and pictures of an offer.
struct BundleDialogConfigView
{
    TextMap Name;
    TextMap Description;
    TextMap Title;
    TextMap StickerText;
    std::string BundleIcon;
    // Empty means no sticker.
    std::string StickerIcon;
    bool NeedShowHeaderRibbon = false;

    void Fields(Archive& a)
    {
        a("Name", Name);
        a("Description", Description);
        a("Title", Title);
        a("StickerText", StickerText);
        a("BundleIcon", BundleIcon);
        a("StickerIcon", StickerIcon);
        a("NeedShowHeaderRibbon", NeedShowHeaderRibbon);
    }
};

// Documents may hold it; nothing reads it.
struct SaleConfig
{
    int IsInstant = 0;
    int OfferTimer = 0;

    void Fields(Archive& a)
    {
        a("IsInstant", IsInstant);
        a("OfferTimer", OfferTimer);
    }
};

// One offer as documents describe it, in the shop's list or inside the record of another feature.
struct StoreBundleConfig
{
    std::string OfferId;
    StoreProductType Type = StoreProductType::Sale;
    BundleDialogConfigView View;
    PaymentConfigs PaymentConfig;
    ::SaleConfig SaleConfig;
    OrderedMap<ContainerItemType, int> Containers;

    void Check() const { CheckPayment(PaymentConfig); }

    void Fields(Archive& a)
    {
        a("OfferId", OfferId);
        a("Type", Type);
        a("View", View);
        a("PaymentConfig", PaymentConfig);
        a("SaleConfig", SaleConfig);
        a("Containers", Containers);
    }

    // True if there is no way to pay for the offer.
    bool IsEmpty() const { return PaymentConfig.IsEmpty(); }
    bool IsPaymentMethodRewarded() const { return PaymentConfig.Contains(PaymentConfigType::Rewarded); }
    // Null if the offer has no such payment, or no such goods.
    const ::PaymentConfig* TryGetPaymentConfig(PaymentConfigType type) const { return PaymentConfig.Find(type); }
    const int* TryGetContainerItem(ContainerItemType itemType) const { return Containers.Find(itemType); }
};
