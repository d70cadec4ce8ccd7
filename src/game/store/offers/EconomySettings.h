#pragma once

#include "base/events/Event.h"
#include "game/store/offers/StoreBundleViewConfigProvider.h"
#include "kit/config/documents/JsonConfigVersion.h"

#include <functional>
#include <map>
#include <optional>

class FeatureOffers;
class GlobalEventManager;
class IJsonConfig;
class RemoteValues;
class StoreBundleRemoteConfig;
class StoreGiftsRemoteConfig;

// The catalogue of everything that the game sells, with the text of each price. After every fetch, the lists whose
// documents have changed are rebuilt.
class EconomySettings : public Object
{
public:
    using Bundles = std::vector<std::shared_ptr<StoreBundleViewConfigProvider>>;
    // Products with the texts of their prices.
    using Prices = std::vector<std::pair<std::string, std::string>>;

    EconomySettings(
        const RemoteValues& values, const StoreBundleRemoteConfig& bundles, const StoreGiftsRemoteConfig& gifts,
        const FeatureOffers& features, GlobalEventManager& events);

    Event<> OnConfigsUpdated;
    Event<> OnPricesUpdetedEvent;

    // Every offer that can be bought, so without the gifts.
    const std::vector<OfferPtr>& AllPaymentConfigs() const { return _allPaymentConfigs; }
    // The gifts, then the bundles.
    std::vector<ShopOfferPtr> ShopItems() const;
    // The first of the ShopItems that matches, or null.
    ShopOfferPtr TryGetBundleConfig(const std::function<bool(const IStoreBundleViewConfigProvider&)>& predicate) const;

    const Bundles& BundlesConfigs() const { return _boundlesConfigList; }
    // The same objects as in BundlesConfigs, so that the shop sells the coins that the money box writes into them.
    const Bundles& MoneyBoxConfig() const { return _moneyBoxConfigsList; }
    const Bundles& GiftConfigs() const { return _giftsConfigList; }
    const std::vector<OfferPtr>& ActivitiesConfig() const { return _activitiesConfigList; }
    const std::vector<OfferPtr>& PromotionConfigs() const { return _promotionConfigsList; }
    // Neither is ever null; OfferId is empty if the document has no such offer.
    OfferPtr RouletteSpinsConfig() const { return _rouletteSpinsConfig; }
    OfferPtr RewardRoadConfig() const { return _rewardRoadConfig; }

    // What the store says, until then what the document says; "n/a" for an unknown product.
    std::string GetPrice(const std::string& consoleId) const;
    // Changes nothing: prices are shown exactly as the store writes them.
    static std::string ProccessPrice(std::string price) { return price; }
    // Replaces prices that are already known only if needUpdate is true.
    void UpdatePrices(const Prices& priceList, bool needUpdate);

    // Rebuilds the lists whose documents have changed.
    void RequestConfigs();

    // How many coins a new player starts with.
    int InitCoinsAmount() const;
    int CoinsPerRewardedVideo() const;
    int CoinsPerHint() const;

private:
    // Builds a list if one of its documents has changed since the last time. True if it did.
    bool BuildIfNewer(const std::vector<const IJsonConfig*>& documents, const std::function<void()>& build);
    bool BuildLists();
    void BuildBundles();
    void BuildGifts();
    std::vector<OfferPtr> BuildAllPaymentConfigs() const;
    Prices ConfiguredPrices() const;

    const RemoteValues& _values;
    const StoreBundleRemoteConfig& _bundles;
    const StoreGiftsRemoteConfig& _gifts;
    const FeatureOffers& _features;

    Bundles _boundlesConfigList;
    Bundles _moneyBoxConfigsList;
    Bundles _giftsConfigList;
    std::vector<OfferPtr> _activitiesConfigList;
    std::vector<OfferPtr> _rewardChestConfigList;
    std::vector<OfferPtr> _promotionConfigsList;
    OfferPtr _rouletteSpinsConfig;
    OfferPtr _rewardRoadConfig;
    std::vector<OfferPtr> _allPaymentConfigs;
    std::map<std::string, std::string> _priceList;
    std::map<std::vector<const IJsonConfig*>, std::vector<std::optional<JsonConfigVersion>>> _builtVersions;
};
