#pragma once

#include "kit/goods/StoreBundleConfig.h"
#include "kit/time/timers/TimerLimits.h"

ENUM(
    PromotionType, BundleSale = 0, DiscountOffer = 1, InstantSale = 2, InstantSpins = 3, UniqueDesiredHint = 4,
    UniqueNoAdsBonus = 5, NoAdsAndBonus = 6)

// What the records of all promotions have.
struct IPromotionConfig
{
    virtual ~IPromotionConfig() = default;

    std::string Id;
    // A purchase resets the refusals of every promotion in the same group. May be empty.
    std::string Group;

    virtual PromotionType Type() const = 0;

    void Fields(Archive& a)
    {
        a("Id", Id);
        a("Group", Group);
    }
};

// A sale for a limited time, which starts when its dialog is shown.
struct ITemporalOffer
{
    virtual ~ITemporalOffer() = default;

    int OfferTimerMin = 0;

    void Check() const
    {
        RefuseIf(OfferTimerMin < 1 || OfferTimerMin > MaxTimerHours * 60, "\"OfferTimerMin\" is no time for a sale");
    }
};

// Something to buy inside a promotion.
struct PromotionBundleConfig
{
    std::string OfferId;
    PaymentConfigs PaymentConfig;
    OrderedMap<ContainerItemType, int> Containers;

    void Fields(Archive& a)
    {
        a("OfferId", OfferId);
        a("PaymentConfig", PaymentConfig);
        a("Containers", Containers);
    }

    bool IsEmpty() const { return PaymentConfig.IsEmpty(); }
    bool IsPaymentMethodRewarded() const { return PaymentConfig.Contains(PaymentConfigType::Rewarded); }
    const ::PaymentConfig* TryGetPaymentConfig(PaymentConfigType type) const { return PaymentConfig.Find(type); }
};

// The texts of a promotion. Each kind shows those that it has a place for.
struct PromotionConfigView
{
    TextMap Title;
    TextMap Name;
    TextMap Description;
    TextMap StickerText;
    TextMap MultiplierText;
    std::string StickerIcon;

    void Fields(Archive& a)
    {
        a("Title", Title);
        a("Name", Name);
        a("Description", Description);
        a("StickerText", StickerText);
        a("MultiplierText", MultiplierText);
        a("StickerIcon", StickerIcon);
    }
};

// A bundle of the shop at a lower price, for some time.
struct BundleSaleConfig : IPromotionConfig, ITemporalOffer
{
    std::string BundleId;
    PromotionConfigView View;
    PaymentConfigs DiscountPaymentConfig;

    PromotionType Type() const override { return PromotionType::BundleSale; }

    void Fields(Archive& a)
    {
        IPromotionConfig::Fields(a);
        a("BundleId", BundleId);
        a("View", View);
        a("DiscountPaymentConfig", DiscountPaymentConfig);
        a("OfferTimerMin", OfferTimerMin);
    }
};

// An offer with its own goods, which can only be bought while its dialog is open.
struct InstantSaleConfig : IPromotionConfig
{
    // In the document, its fields are direct members of the sale.
    PromotionBundleConfig Bundle;
    BundleDialogConfigView View;

    PromotionType Type() const override { return PromotionType::InstantSale; }

    void Fields(Archive& a)
    {
        IPromotionConfig::Fields(a);
        Bundle.Fields(a);
        a("View", View);
    }
};

// The same, but it can be bought for a limited time.
struct DiscountOfferConfig : InstantSaleConfig, ITemporalOffer
{
    PromotionType Type() const override { return PromotionType::DiscountOffer; }

    void Fields(Archive& a)
    {
        InstantSaleConfig::Fields(a);
        a("OfferTimerMin", OfferTimerMin);
    }
};

struct SingleBundlePromotionConfig : IPromotionConfig
{
    PromotionBundleConfig Bundle;
    PromotionConfigView View;

    void Fields(Archive& a)
    {
        IPromotionConfig::Fields(a);
        a("Bundle", Bundle);
        a("View", View);
    }
};

// Turns of the lucky helm.
struct InstantSpinsConfig : SingleBundlePromotionConfig
{
    PromotionType Type() const override { return PromotionType::InstantSpins; }
};

// "No ads" together with coins.
struct UniqueNoAdsBonusConfig : SingleBundlePromotionConfig
{
    PromotionType Type() const override { return PromotionType::UniqueNoAdsBonus; }
};

// A choice of helpers.
struct UniqueDesiredHintConfig : IPromotionConfig
{
    std::vector<PromotionBundleConfig> BundleList;
    PromotionConfigView View;

    PromotionType Type() const override { return PromotionType::UniqueDesiredHint; }

    void Fields(Archive& a)
    {
        IPromotionConfig::Fields(a);
        a("BundleList", BundleList);
        a("View", View);
    }
};

struct PromotionBundleItem
{
    PromotionBundleConfig Bundle;
    PromotionConfigView View;

    void Fields(Archive& a)
    {
        a("Bundle", Bundle);
        a("View", View);
    }
};

// "No ads" together with a bonus that the player chooses.
struct NoAdsAndBonusConfig : IPromotionConfig
{
    std::vector<PromotionBundleItem> BundleItems;
    PromotionConfigView View;

    PromotionType Type() const override { return PromotionType::NoAdsAndBonus; }

    void Fields(Archive& a)
    {
        IPromotionConfig::Fields(a);
        a("BundleItems", BundleItems);
        a("View", View);
    }
};

struct PromotionListConfig
{
    std::vector<BundleSaleConfig> BundleSales;
    std::vector<DiscountOfferConfig> DiscountOffers;
    std::vector<InstantSaleConfig> InstantSales;
    InstantSpinsConfig InstantSpins;
    std::vector<UniqueDesiredHintConfig> UniqueDesiredHints;
    UniqueNoAdsBonusConfig UniqueNoAdsBonus;
    NoAdsAndBonusConfig NoAdsAndBonus;

    void Fields(Archive& a)
    {
        a("BundleSales", BundleSales);
        a("DiscountOffers", DiscountOffers);
        a("InstantSales", InstantSales);
        a("InstantSpins", InstantSpins);
        a("UniqueDesiredHints", UniqueDesiredHints);
        a("UniqueNoAdsBonus", UniqueNoAdsBonus);
        a("NoAdsAndBonus", NoAdsAndBonus);
    }
};
