#include "game/store/offers/EconomySettings.h"

#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "game/store/offers/FeatureOffers.h"
#include "game/store/offers/StoreRemoteConfigs.h"
#include "kit/application/Consts.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/config/RemoteValues.h"

EconomySettings::EconomySettings(
    const RemoteValues& values, const StoreBundleRemoteConfig& bundles, const StoreGiftsRemoteConfig& gifts,
    const FeatureOffers& features, GlobalEventManager& events)
    : _values(values),
      _bundles(bundles),
      _gifts(gifts),
      _features(features)
{
    RequestConfigs();
    events.OnRemoteDataFetched.Add(this, &EconomySettings::RequestConfigs);
}

std::vector<ShopOfferPtr> EconomySettings::ShopItems() const
{
    std::vector<ShopOfferPtr> items(_giftsConfigList.begin(), _giftsConfigList.end());
    items.insert(items.end(), _boundlesConfigList.begin(), _boundlesConfigList.end());
    return items;
}

ShopOfferPtr EconomySettings::TryGetBundleConfig(
    const std::function<bool(const IStoreBundleViewConfigProvider&)>& predicate) const
{
    for (const ShopOfferPtr& item : ShopItems())
        if (predicate(*item))
            return item;
    return nullptr;
}

std::string EconomySettings::GetPrice(const std::string& consoleId) const
{
    const auto found = _priceList.find(consoleId);
    return found == _priceList.end() ? "n/a" : found->second;
}

void EconomySettings::UpdatePrices(const Prices& priceList, bool needUpdate)
{
    for (const auto& [id, price] : priceList)
    {
        if (!needUpdate && _priceList.contains(id))
            continue;
        _priceList[id] = ProccessPrice(price);
        Dbg::Log(Format("{0} Received product: {1} price: {2}", Consts::IAPTag, id, price));
    }
    OnPricesUpdetedEvent();
}

void EconomySettings::RequestConfigs()
{
    if (!BuildLists())
        return;
    _allPaymentConfigs = BuildAllPaymentConfigs();
    UpdatePrices(ConfiguredPrices(), false);
    OnConfigsUpdated();
}

int EconomySettings::InitCoinsAmount() const
{
    return _values.EconomyInitCoinsAmount();
}

int EconomySettings::CoinsPerRewardedVideo() const
{
    return _values.EconomyCoinsPerRewardedVideo();
}

int EconomySettings::CoinsPerHint() const
{
    return _values.EconomyCoinsPerHint();
}

bool EconomySettings::BuildIfNewer(const std::vector<const IJsonConfig*>& documents, const std::function<void()>& build)
{
    std::vector<std::optional<JsonConfigVersion>> versions;
    for (const IJsonConfig* document : documents)
        versions.push_back(document->Version());
    // Different versions are always newer ones, because the version of a document never decreases.
    if (_builtVersions[documents] == versions)
        return false;
    build();
    _builtVersions[documents] = std::move(versions);
    return true;
}

bool EconomySettings::BuildLists()
{
    const FeatureOffers& features = _features;
    bool isNew = BuildIfNewer({&_bundles}, [&] { BuildBundles(); });
    isNew |= BuildIfNewer(features.ActivityDocuments(), [&] { _activitiesConfigList = features.Activities(); });
    isNew |= BuildIfNewer({&_gifts}, [&] { BuildGifts(); });
    isNew |= BuildIfNewer(features.RouletteDocuments(), [&] { _rouletteSpinsConfig = features.RouletteSpins(); });
    isNew |= BuildIfNewer(features.PromotionDocuments(), [&] { _promotionConfigsList = features.Promotions(); });
    isNew |= BuildIfNewer(features.RewardRoadDocuments(), [&] { _rewardRoadConfig = features.RewardRoad(); });
    isNew |= BuildIfNewer(features.ChestDocuments(), [&] { _rewardChestConfigList = features.PaidChests(); });
    return isNew;
}

void EconomySettings::BuildBundles()
{
    _boundlesConfigList.clear();
    _moneyBoxConfigsList.clear();
    for (const StoreBundleConfig& bundle : _bundles.GetConfigData())
    {
        _boundlesConfigList.push_back(std::make_shared<StoreBundleViewConfigProvider>(bundle));
        if (bundle.Type == StoreProductType::MoneyBox)
            _moneyBoxConfigsList.push_back(_boundlesConfigList.back());
    }
}

void EconomySettings::BuildGifts()
{
    _giftsConfigList.clear();
    for (const auto& [type, gift] : _gifts.GetConfigData().Gifts)
        _giftsConfigList.push_back(std::make_shared<StoreBundleViewConfigProvider>(gift.Bundle));
}

std::vector<OfferPtr> EconomySettings::BuildAllPaymentConfigs() const
{
    std::vector<OfferPtr> all;
    const auto add = [&](const auto& offers) { all.insert(all.end(), offers.begin(), offers.end()); };
    add(_boundlesConfigList);
    for (const OfferPtr& offer : {_rouletteSpinsConfig, _rewardRoadConfig})
        if (!offer->OfferId().empty())
            all.push_back(offer);
    add(_rewardChestConfigList);
    add(_promotionConfigsList);
    add(_moneyBoxConfigsList);
    add(_activitiesConfigList);
    return all;
}

EconomySettings::Prices EconomySettings::ConfiguredPrices() const
{
    Prices prices;
    for (const OfferPtr& offer : _allPaymentConfigs)
        for (const auto& [type, payment] : offer->GetPaymentConfigs())
            if (type != PaymentConfigType::Rewarded)
                prices.emplace_back(payment.ConsoleId, payment.Price);
    return prices;
}
