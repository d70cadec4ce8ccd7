#include "game/rewards/inventory/InventoryController.h"

#include "game/analytics/AppAnalytics.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"
#include "kit/player/PlayerSettings.h"

namespace
{
// In the order of delivery.
constexpr std::pair<ContainerItemType, ItemType> ConvertMap[] = {
    {ContainerItemType::Hint_1, ItemType::Hint1},   {ContainerItemType::Hint_2, ItemType::Hint2},
    {ContainerItemType::Hint_3, ItemType::Hint3},   {ContainerItemType::Hint_4, ItemType::Hint4},
    {ContainerItemType::Spins, ItemType::FreeSpin}, {ContainerItemType::SpinsPurchased, ItemType::PurchaseSpin},
};
}

InventoryController::InventoryController(
    InventoryPlayerSettings& settings, PlayerSettings& player, AppAnalytics& analytics, GlobalEventManager& events)
    : _player(player),
      _analytics(analytics),
      _repository(settings),
      _model(_repository, events)
{
}

void InventoryController::AddItem(ItemType type, int amount, const Json& parameters)
{
    _model.AddItem(type, amount, false);
    _analytics.TrackItemsChangeEvent(type, amount, parameters);
}

void InventoryController::UseItem(ItemType type, int amount, const Json& parameters)
{
    _model.RemoveItem(type, amount, false);
    _analytics.TrackItemsChangeEvent(type, -amount, parameters);
    if (type == ItemType::FreeSpin)
        _analytics.TrackToatalFreeSpinUseProperty(amount);
    else if (type == ItemType::Hint4)
        _analytics.TrackToatalHint4UseProperty(amount);
}

void InventoryController::DeliverShopGoods(const GoodsMap& goods, const Json& parameters)
{
    if (const int* coins = goods.Find(ContainerItemType::Coins))
        _player.TryChangeCoinsCount(*coins, parameters);

    int hints = 0;
    for (const auto& [kind, type] : ConvertMap)
    {
        const int* amount = goods.Find(kind);
        if (!amount)
            continue;
        AddItem(type, *amount, parameters);
        if (type <= ItemType::Hint4)
            hints += *amount;
    }

    // The banner notices this by itself and disappears.
    if (AmountOf(goods, ContainerItemType::DisableAds) == 1)
        _player.SetNoAds(true);
    if (hints > 0)
        _analytics.TrackHintAccumulation(parameters.At("source").AsText());
}

std::string InventoryController::GetItemSprite(ItemType type)
{
    return InventoryItemsSpriteConfig::GetInventoryItemSprite(type);
}

std::optional<ItemType> InventoryController::TryConvertFromContainerItemType(ContainerItemType kind)
{
    for (const auto& [goods, type] : ConvertMap)
        if (goods == kind)
            return type;
    return {};
}

ItemType InventoryController::ConvertFromContainerItemType(ContainerItemType kind)
{
    if (const auto type = TryConvertFromContainerItemType(kind))
        return *type;
    throw RangeError("containerItemType: the inventory holds no " + EnumName(kind));
}
