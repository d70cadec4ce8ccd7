#pragma once

#include "base/objects/Object.h"
#include "game/store/offers/IPurchasingInfoProxy.h"

class BonusWordsRemoteConfig;
class FakeContestRemoteConfig;
class IJsonConfig;
class LevelCompletionRewardRemoteConfig;
class PromotionListRemoteConfig;
class RewardRoadRemoteConfig;
class RouletteRemoteConfig;
class StoreActivitiesBlockRemoteConfig;
class StoreBundleRemoteConfig;

// Collects the offers that other features have in their own documents, for the catalogue. For each list it also names
// the documents from which the list is built.
class FeatureOffers : public Object
{
public:
    using Documents = std::vector<const IJsonConfig*>;

    FeatureOffers(
        const StoreActivitiesBlockRemoteConfig& activities, const RouletteRemoteConfig& roulette,
        const RewardRoadRemoteConfig& road, const PromotionListRemoteConfig& promotions,
        const StoreBundleRemoteConfig& bundles, const LevelCompletionRewardRemoteConfig& levelChests,
        const BonusWordsRemoteConfig& bonusWords, const FakeContestRemoteConfig& contest)
        : _activities(activities),
          _roulette(roulette),
          _road(road),
          _promotions(promotions),
          _bundles(bundles),
          _levelChests(levelChests),
          _bonusWords(bonusWords),
          _contest(contest)
    {
    }

    // The activity slots that cost money.
    std::vector<OfferPtr> Activities() const;
    Documents ActivityDocuments() const;

    OfferPtr RouletteSpins() const;
    Documents RouletteDocuments() const;

    OfferPtr RewardRoad() const;
    Documents RewardRoadDocuments() const;

    std::vector<OfferPtr> Promotions() const;
    Documents PromotionDocuments() const;

    // Contains each chest twice: at its full price and at its discount.
    std::vector<OfferPtr> PaidChests() const;
    Documents ChestDocuments() const;

private:
    const StoreActivitiesBlockRemoteConfig& _activities;
    const RouletteRemoteConfig& _roulette;
    const RewardRoadRemoteConfig& _road;
    const PromotionListRemoteConfig& _promotions;
    const StoreBundleRemoteConfig& _bundles;
    const LevelCompletionRewardRemoteConfig& _levelChests;
    const BonusWordsRemoteConfig& _bonusWords;
    const FakeContestRemoteConfig& _contest;
};
