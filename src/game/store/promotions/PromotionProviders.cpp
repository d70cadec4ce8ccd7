#include "game/store/promotions/PromotionProviders.h"

#include "game/store/promotions/PromotionsViewHelper.h"

namespace
{
DiscountOfferConfig ToDiscountOffer(const BundleSaleConfig& sale, const StoreBundleConfig& bundle)
{
    DiscountOfferConfig offer;
    offer.Id = sale.Id;
    offer.OfferTimerMin = sale.OfferTimerMin;
    offer.Bundle = {bundle.OfferId, sale.DiscountPaymentConfig, bundle.Containers};
    for (const auto& [type, payment] : bundle.PaymentConfig)
        offer.Bundle.PaymentConfig.Set(type == PaymentConfigType::Current ? PaymentConfigType::Old : type, payment);
    offer.View.BundleIcon = bundle.View.BundleIcon;
    offer.View.StickerIcon = sale.View.StickerIcon;
    return offer;
}

OfferViewData WithIcons(OfferViewData view, const BundleDialogConfigView& icons)
{
    view.AddValue(PromotionsViewHelper::BundleIconKey, icons.BundleIcon);
    view.AddValue(PromotionsViewHelper::StickerIconKey, icons.StickerIcon);
    return view;
}
}

OfferViewData IPromotionDialogViewConfigProvider::GetView(const LocalizationUtils& texts) const
{
    using namespace PromotionsViewHelper;
    OfferViewData view(texts);
    view.AddText(TitleKey, _id + TitlePostfix);
    view.AddText(NameKey, _id + NamePostfix);
    view.AddText(DescriptionKey, _id + DescriptionPostfix);
    view.AddText(StickerTextKey, _id + StickerTextPostfix);
    return view;
}

DiscountOfferDialogConfigProvider::DiscountOfferDialogConfigProvider(const DiscountOfferConfig& record)
    : SaleDialogConfigProvider(record, record.Bundle),
      _view(record.View),
      _minutes(record.OfferTimerMin)
{
}

DiscountOfferDialogConfigProvider::DiscountOfferDialogConfigProvider(
    const BundleSaleConfig& record, const StoreBundleConfig& bundle)
    : DiscountOfferDialogConfigProvider(ToDiscountOffer(record, bundle))
{
    _storeBundle = bundle;
}

OfferViewData DiscountOfferDialogConfigProvider::GetView(const LocalizationUtils& texts) const
{
    OfferViewData view = WithIcons(SaleDialogConfigProvider::GetView(texts), _view);
    view.AddFlag(PromotionsViewHelper::NeedShowHeaderRibbonKey, _view.NeedShowHeaderRibbon);
    if (_storeBundle)
        view.AddText(PromotionsViewHelper::NameKey, OfferId() + StoreBundlesViewHelper::NamePostfix);
    return view;
}

OfferViewData InstantSaleDialogConfigProvider::GetView(const LocalizationUtils& texts) const
{
    return WithIcons(SaleDialogConfigProvider::GetView(texts), _view);
}

OfferViewData InstantSpinsDialogConfigProvider::GetView(const LocalizationUtils& texts) const
{
    OfferViewData view = SaleDialogConfigProvider::GetView(texts);
    view.AddText(PromotionsViewHelper::MultiplierTextKey, PromotionId() + PromotionsViewHelper::MultiplierTextPostfix);
    return view;
}

UniqueDesiredHintPromotionDialogConfigProvider::UniqueDesiredHintPromotionDialogConfigProvider(
    const UniqueDesiredHintConfig& record)
    : IPromotionDialogViewConfigProvider(record)
{
    for (const PromotionBundleConfig& bundle : record.BundleList)
        _offers.push_back(std::make_shared<PromotionPurchasingInfoProxy>(bundle));
}

NoAdsAndBonusDialogConfigProvider::NoAdsAndBonusDialogConfigProvider(const NoAdsAndBonusConfig& record)
    : IPromotionDialogViewConfigProvider(record)
{
    for (const PromotionBundleItem& item : record.BundleItems)
        _offers.push_back(std::make_shared<PromotionPurchasingInfoProxy>(item.Bundle));
}
