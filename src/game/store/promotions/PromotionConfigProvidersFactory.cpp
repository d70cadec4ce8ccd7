#include "game/store/promotions/PromotionConfigProvidersFactory.h"

#include "base/log/Dbg.h"
#include "game/store/offers/StoreRemoteConfigs.h"
#include "kit/application/Consts.h"

namespace
{
template <class Provider, class Record>
PromotionPtr ProviderOf(const IPromotionConfig& record)
{
    return std::make_shared<Provider>(static_cast<const Record&>(record));
}

PromotionPtr ProviderOfSale(const BundleSaleConfig& sale, const StoreBundleRemoteConfig& bundles)
{
    if (const StoreBundleConfig* bundle = bundles.Find(sale.BundleId))
        return std::make_shared<DiscountOfferDialogConfigProvider>(sale, *bundle);
    Dbg::LogWarning(Consts::PromotionsTag, "The shop has no bundle", sale.BundleId, "for the sale", sale.Id);
    return nullptr;
}
}

PromotionConfigProvidersFactory::PromotionConfigProvidersFactory(
    const PromotionListRemoteConfig& list, const StoreBundleRemoteConfig& bundles)
{
    for (const IPromotionConfig* record : list.GetPromotionConfigs())
    {
        const PromotionPtr provider = CreateProvider(*record, bundles);
        if (!provider)
            continue;
        for (const OfferPtr& offer : provider->PurchasingInfoList())
            _offerIdToPromotionIdMap.Set(offer->OfferId(), record->Id);
        _promotionMap.Set(record->Id, provider);
    }
}

PromotionPtr PromotionConfigProvidersFactory::CreateProvider(
    const IPromotionConfig& record, const StoreBundleRemoteConfig& bundles)
{
    switch (record.Type())
    {
    case PromotionType::BundleSale:
        return ProviderOfSale(static_cast<const BundleSaleConfig&>(record), bundles);
    case PromotionType::DiscountOffer:
        return ProviderOf<DiscountOfferDialogConfigProvider, DiscountOfferConfig>(record);
    case PromotionType::InstantSale:
        return ProviderOf<InstantSaleDialogConfigProvider, InstantSaleConfig>(record);
    case PromotionType::InstantSpins:
        return ProviderOf<InstantSpinsDialogConfigProvider, InstantSpinsConfig>(record);
    case PromotionType::UniqueDesiredHint:
        return ProviderOf<UniqueDesiredHintPromotionDialogConfigProvider, UniqueDesiredHintConfig>(record);
    case PromotionType::UniqueNoAdsBonus:
        return ProviderOf<UniqueNoAdsBonusDialogConfigProvider, UniqueNoAdsBonusConfig>(record);
    case PromotionType::NoAdsAndBonus:
        return ProviderOf<NoAdsAndBonusDialogConfigProvider, NoAdsAndBonusConfig>(record);
    }
    return nullptr;
}

PromotionPtr PromotionConfigProvidersFactory::CreateConfig(const std::string& promotionId) const
{
    const PromotionPtr* provider = _promotionMap.Find(promotionId);
    return provider ? *provider : nullptr;
}

std::vector<std::string> PromotionConfigProvidersFactory::GetOfferIds(const std::string& promotionId) const
{
    std::vector<std::string> offerIds;
    for (const auto& [offerId, owner] : _offerIdToPromotionIdMap)
        if (owner == promotionId)
            offerIds.push_back(offerId);
    return offerIds;
}

std::vector<PromotionPtr> PromotionConfigProvidersFactory::GetConfigs() const
{
    std::vector<PromotionPtr> providers;
    for (const auto& [id, provider] : _promotionMap)
        providers.push_back(provider);
    return providers;
}
