#pragma once

#include "game/rewards/inventory/InventoryModel.h"
#include "kit/goods/GoodsMap.h"

#include <optional>

class AppAnalytics;
class Json;
class PlayerSettings;

class IInventoryController
{
public:
    virtual ~IInventoryController() = default;

    virtual int GetItemAmount(ItemType type) const = 0;
};

// The player's helpers and spins. DeliverShopGoods credits goods of every kind, also coins and "no ads". All changes
// are stored and reported before a call returns; BiAnalyticsHelper creates the parameters.
class InventoryController : public Object, public IInventoryController
{
public:
    // Larger amounts are shown as "99+".
    static constexpr int AmountShowCap = 99;

    InventoryController(
        InventoryPlayerSettings& settings, PlayerSettings& player, AppAnalytics& analytics, GlobalEventManager& events);

    // The listener gets the ItemType and its ItemModel, after the amount was stored.
    template <class Owner, class Function>
    void ItemEventSubscribe(Owner* owner, Function function)
    {
        _model.OnItemChangedEvent.Add(owner, std::move(function));
    }
    template <class Owner, class Function>
    void ItemEventUnsubscribe(Owner* owner, Function function)
    {
        _model.OnItemChangedEvent.Remove(owner, std::move(function));
    }

    const OrderedMap<ItemType, ItemModel>& GetItems() const { return _model.GetItems(); }
    int GetItemAmount(ItemType type) const override { return _model.GetItemsAmount(type); }
    bool HasItem(ItemType type) const { return GetItemAmount(type) > 0; }

    void AddItem(ItemType type, int amount, const Json& parameters);
    // Does not check whether there are enough: ask HasItem first.
    void UseItem(ItemType type, int amount, const Json& parameters);
    // Call this after a restore has changed the stored amounts. Views update later, when everything is restored.
    void Reload() { _model.Load(); }
    void DeliverShopGoods(const GoodsMap& goods, const Json& parameters);

    static std::string GetItemSprite(ItemType type);
    // Empty for goods that the inventory does not hold, such as coins.
    static std::optional<ItemType> TryConvertFromContainerItemType(ContainerItemType kind);
    // The same, but throws for such goods.
    static ItemType ConvertFromContainerItemType(ContainerItemType kind);

private:
    PlayerSettings& _player;
    AppAnalytics& _analytics;
    PlayerSettingsInventoryRepository _repository;
    InventoryModel _model;
};
