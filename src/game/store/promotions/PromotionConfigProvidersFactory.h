#pragma once

#include "game/store/promotions/PromotionListRemoteConfig.h"
#include "game/store/promotions/PromotionProviders.h"

class StoreBundleRemoteConfig;

// The promotions of one list by their ids, and the offers that belong to them. If two have the same id, the later wins.
class PromotionConfigProvidersFactory
{
public:
    PromotionConfigProvidersFactory() = default;
    PromotionConfigProvidersFactory(const PromotionListRemoteConfig& list, const StoreBundleRemoteConfig& bundles);

    // Null for the sale of a bundle that the shop does not have.
    static PromotionPtr CreateProvider(const IPromotionConfig& record, const StoreBundleRemoteConfig& bundles);

    // Both return null for an unknown id.
    PromotionPtr CreateConfig(const std::string& promotionId) const;
    const std::string* GetPromotionId(const std::string& offerId) const
    {
        return _offerIdToPromotionIdMap.Find(offerId);
    }

    std::vector<std::string> GetOfferIds(const std::string& promotionId) const;
    std::vector<PromotionPtr> GetConfigs() const;

private:
    OrderedMap<std::string, PromotionPtr> _promotionMap;
    OrderedMap<std::string, std::string> _offerIdToPromotionIdMap;
};
