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

// The catalogue of everything that the game sells, with the text of each price. It follows the documents after every
// fetch; its lists are replaced as a whole.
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

    // Every offer that can be bought. Gifts are none.
    const std::vector<OfferPtr>& AllPaymentConfigs() const { return _allPaymentConfigs; }
    // The gifts, then the bundles.
    std::vector<ShopOfferPtr> ShopItems() const;
    // The first of those that fits, or null.
    ShopOfferPtr TryGetBundleConfig(const std::function<bool(const IStoreBundleViewConfigProvider&)>& predicate) const;

    const Bundles& BundlesConfigs() const { return _boundlesConfigList; }
    // The same objects as among the bundles: the shop sells what the money box writes into them.
    const Bundles& MoneyBoxConfig() const { return _moneyBoxConfigsList; }
    const Bundles& GiftConfigs() const { return _giftsConfigList; }
    const std::vector<OfferPtr>& ActivitiesConfig() const { return _activitiesConfigList; }
    const std::vector<OfferPtr>& PromotionConfigs() const { return _promotionConfigsList; }
    // Never null; the id is empty when the document has no such offer.
    OfferPtr RouletteSpinsConfig() const { return _rouletteSpinsConfig; }
    OfferPtr RewardRoadConfig() const { return _rewardRoadConfig; }

    // What the store says, until then what the document says; "n/a" for an unknown product.
    std::string GetPrice(const std::string& consoleId) const;
    // The store's texts are shown as they come.
    static std::string ProccessPrice(std::string price) { return price; }
    // A text that is known already is only replaced when that is asked for.
    void UpdatePrices(const Prices& priceList, bool needUpdate);

    // Builds anew what has a newer document.
    void RequestConfigs();

    // What a new player begins with.
    int InitCoinsAmount() const;
    int CoinsPerRewardedVideo() const;
    int CoinsPerHint() const;

private:
    // Builds a list unless the last one was made of these versions of its documents or of newer ones.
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
