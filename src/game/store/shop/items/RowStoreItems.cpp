#include "game/store/shop/items/RowStoreItems.h"

#include "base/text/Format.h"
#include "game/advertising/AdsController.h"
#include "game/store/goods/StoreSpriteConfig.h"
#include "kit/config/RemoteValues.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/Phrase.h"

void CoinsStoreItemView::UpdateView(const IStoreBundleViewConfigProvider& offer)
{
    const int coins = offer.AmountOf(ContainerItemType::Coins);
    Show(StoreSpriteConfig::GetGoodsSprite(ContainerItemType::Coins, coins), Phrase::Number(coins), "Store.Coins");
    ShowNoAdsOf(offer);
}

CoinsStoreItemController& CoinsStoreItemController::Build(Node& parent)
{
    return AddRowItem<CoinsStoreItemController, CoinsStoreItemView>(parent);
}

void ItemsStoreItemView::UpdateView(const IStoreBundleViewConfigProvider& offer)
{
    const GoodsMap& goods = offer.Goods();
    const auto first = std::ranges::find_if(goods, [](const GoodsMap::Entry& entry) { return entry.second > 0; });
    if (first == goods.end())
        throw ArgumentError("it has no goods");
    Show(
        StoreSpriteConfig::GetGoodsSprite(first->first, first->second), Format("×{0}", first->second), "Store.Helpers");
    ShowNoAdsOf(offer);
}

ItemsStoreItemController& ItemsStoreItemController::Build(Node& parent)
{
    return AddRowItem<ItemsStoreItemController, ItemsStoreItemView>(parent);
}

void NoAdsStoreItemView::UpdateView(const IStoreBundleViewConfigProvider&)
{
    Show("icons/no-ads", "Store.NoAds", "Store.NoAds.Text");
}

NoAdsStoreItemController& NoAdsStoreItemController::Build(Node& parent)
{
    return AddRowItem<NoAdsStoreItemController, NoAdsStoreItemView>(parent);
}

void RewardedStoreItemView::UpdateView(const IStoreBundleViewConfigProvider& offer)
{
    const int coins = offer.AmountOf(ContainerItemType::Coins);
    Show("items/coins-1", "Store.FreeCoins", coins > 0 ? Phrase("Store.FreeCoins.Text", coins) : Phrase());
}

RewardedStoreItemController& RewardedStoreItemController::Build(Node& parent)
{
    return AddRowItem<RewardedStoreItemController, RewardedStoreItemView>(parent, Placement);
}

void RewardedStoreItemController::UpdateState()
{
    GetNode().SetActive(_player->NoAds() ? _config->RewardedStoreAvailable() : _ads->IsAdsAvailable);
}
