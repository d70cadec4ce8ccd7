#include "game/rewards/inventory/InventoryModel.h"

#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "kit/application/GlobalEventManager.h"

#include <algorithm>

ItemModel PlayerSettingsInventoryRepository::GetItem(ItemType type) const
{
    return {type, _settings.Amount(type)};
}

void PlayerSettingsInventoryRepository::UpdateItem(ItemType type, const ItemModel& item)
{
    _settings.SetAmount(type, item.Amount);
}

InventoryModel::InventoryModel(IInventoryRepository& repository, GlobalEventManager& events) : _repository(repository)
{
    Load();
    OnItemChangedEvent.Add(this, &InventoryModel::OnItemUpdated);
    events.OnPlayerSettingsRestored.Add(this, &InventoryModel::OnPlayerSettingsRestored);
}

void InventoryModel::AddItem(ItemType id, int amount, bool isSilent)
{
    ItemModel& item = _items.At(id);
    item.Amount += amount;
    if (!isSilent)
        OnItemChangedEvent(id, item);
}

void InventoryModel::RemoveItem(ItemType id, int amount, bool isSilent)
{
    AddItem(id, -std::max(amount, 0), isSilent);
}

void InventoryModel::Load()
{
    for (const ItemType type : EnumValues<ItemType>())
        _items.Set(type, _repository.GetItem(type));
}

void InventoryModel::OnPlayerSettingsRestored()
{
    Load();
    for (const auto& [type, item] : _items)
        OnItemChangedEvent(type, item);
}
