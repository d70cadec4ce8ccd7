#pragma once

#include "game/store/shop/items/StoreItemController.h"

class AdsController;
class PlayerSettings;
class RemoteValues;

class CoinsStoreItemView : public StoreRowView
{
public:
    void UpdateView(const IStoreBundleViewConfigProvider& offer) override;
};

class CoinsStoreItemController : public StoreItemController
{
public:
    static CoinsStoreItemController& Build(Node& parent);
};

// Shows the first kind of goods whose amount is not 0.
class ItemsStoreItemView : public StoreRowView
{
public:
    void UpdateView(const IStoreBundleViewConfigProvider& offer) override;
};

// A pack of one kind of helper.
class ItemsStoreItemController : public StoreItemController
{
public:
    static ItemsStoreItemController& Build(Node& parent);
};

class NoAdsStoreItemView : public StoreRowView
{
public:
    void UpdateView(const IStoreBundleViewConfigProvider& offer) override;
};

// Disappears as soon as the player has "no ads".
class NoAdsStoreItemController : public StoreItemController
{
public:
    static NoAdsStoreItemController& Build(Node& parent);

    void HideNoAds() override { GetNode().SetActive(false); }
};

class RewardedStoreItemView : public StoreRowView
{
public:
    void UpdateView(const IStoreBundleViewConfigProvider& offer) override;
};

// Coins for a video. A player who has bought "no ads" only sees it where the configuration wants that.
class RewardedStoreItemController : public StoreItemController
{
public:
    static constexpr RewardedPlacements Placement = RewardedPlacements::StoreCoinsInShop;

    static RewardedStoreItemController& Build(Node& parent);

    void UpdateState() override;
    void HideNoAds() override { UpdateState(); }

private:
    Service<PlayerSettings> _player;
    Service<RemoteValues> _config;
    Service<AdsController> _ads;
};
