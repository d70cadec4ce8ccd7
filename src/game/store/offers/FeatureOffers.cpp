#include "game/store/offers/FeatureOffers.h"

#include "base/text/Format.h"
#include "game/events/contest/FakeContestRemoteConfig.h"
#include "game/play/extras/BonusWordsConfig.h"
#include "game/rewards/levels/LevelCompletionRewardRemoteConfig.h"
#include "game/rewards/road/RewardRoadRemoteConfig.h"
#include "game/rewards/roulette/RouletteRemoteConfig.h"
#include "game/store/activities/StoreActivitiesBlockRemoteConfig.h"
#include "game/store/offers/PaymentConfigProxy.h"
#include "game/store/offers/StoreRemoteConfigs.h"
#include "game/store/promotions/PromotionConfigProvidersFactory.h"

namespace
{
OfferPtr MakeOffer(const StoreBundleConfig& config)
{
    return std::make_shared<StoreBundleViewConfigProvider>(config);
}

void AddRewardChestConfig(std::vector<OfferPtr>& offers, const OrderedMap<GetBonusType, RewardChestConfig>& chests)
{
    for (const auto& [type, chest] : chests)
    {
        if (chest.PaymentConfig.IsEmpty() || chest.PaymentConfig.IsPaymentMethodRewarded())
            continue;
        offers.push_back(MakeOffer(chest.PaymentConfig));
        offers.push_back(MakeOffer(chest.DiscountPaymentConfig));
    }
}
}

std::vector<OfferPtr> FeatureOffers::Activities() const
{
    std::vector<OfferPtr> offers;
    for (const auto& [id, slot] : _activities.GetConfigData().Slots)
    {
        const OfferType& offer = slot.OfferType;
        if (offer.Type != CurrencyMonetizationType::Iap)
            continue;
        const PaymentConfig price{offer.ConsoleId, offer.Price, Format("{0} $", offer.Price)};
        offers.push_back(
            std::make_shared<PaymentConfigProxy>(offer.OfferId, PaymentConfigs{{PaymentConfigType::Current, price}}));
    }
    return offers;
}

FeatureOffers::Documents FeatureOffers::ActivityDocuments() const
{
    return {&_activities};
}

OfferPtr FeatureOffers::RouletteSpins() const
{
    return MakeOffer(_roulette.GetConfigData().PaymentConfig);
}

FeatureOffers::Documents FeatureOffers::RouletteDocuments() const
{
    return {&_roulette};
}

OfferPtr FeatureOffers::RewardRoad() const
{
    return MakeOffer(_road.GetConfigData().PaymentConfig);
}

FeatureOffers::Documents FeatureOffers::RewardRoadDocuments() const
{
    return {&_road};
}

std::vector<OfferPtr> FeatureOffers::Promotions() const
{
    std::vector<OfferPtr> offers;
    for (const IPromotionConfig* record : _promotions.GetPromotionConfigs())
        if (const PromotionPtr promotion = PromotionConfigProvidersFactory::CreateProvider(*record, _bundles))
            for (const OfferPtr& offer : promotion->PurchasingInfoList())
                offers.push_back(offer);
    return offers;
}

FeatureOffers::Documents FeatureOffers::PromotionDocuments() const
{
    return {&_promotions, &_bundles};
}

std::vector<OfferPtr> FeatureOffers::PaidChests() const
{
    std::vector<OfferPtr> offers;
    AddRewardChestConfig(offers, _levelChests.GetConfigData().RewardConfig);
    AddRewardChestConfig(offers, _bonusWords.GetConfigData().Rewards);
    AddRewardChestConfig(offers, _contest.GetConfigData().SecondaryRewardConfig);
    return offers;
}

FeatureOffers::Documents FeatureOffers::ChestDocuments() const
{
    return {&_levelChests, &_bonusWords, &_contest};
}
