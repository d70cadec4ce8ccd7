#pragma once

#include "base/collections/OrderedMap.h"
#include "base/events/Event.h"
#include "kit/goods/ItemType.h"

class GlobalEventManager;
class InventoryPlayerSettings;

// How many of an item the player has.
struct ItemModel
{
    ItemType Id = ItemType::Hint1;
    int Amount = 0;
};

// Where the amounts are kept between two runs.
class IInventoryRepository
{
public:
    virtual ~IInventoryRepository() = default;

    virtual ItemModel GetItem(ItemType type) const = 0;
    virtual void UpdateItem(ItemType type, const ItemModel& item) = 0;
};

class PlayerSettingsInventoryRepository : public IInventoryRepository
{
public:
    explicit PlayerSettingsInventoryRepository(InventoryPlayerSettings& settings) : _settings(settings) {}

    ItemModel GetItem(ItemType type) const override;
    void UpdateItem(ItemType type, const ItemModel& item) override;

private:
    InventoryPlayerSettings& _settings;
};

// The amounts of all items. Nothing here checks whether there are enough; whoever uses an item does that first.
class InventoryModel : public Object
{
public:
    InventoryModel(IInventoryRepository& repository, GlobalEventManager& events);

    // Raised when an amount has changed, and for every item after a restore. The first listener stores the amount.
    Event<ItemType, ItemModel> OnItemChangedEvent;

    // A silent change is neither stored nor reported to listeners.
    void AddItem(ItemType id, int amount, bool isSilent);
    // A negative amount removes nothing.
    void RemoveItem(ItemType id, int amount, bool isSilent);

    // Reads the stored amounts without raising events.
    void Load();

    const OrderedMap<ItemType, ItemModel>& GetItems() const { return _items; }
    int GetItemsAmount(ItemType type) const { return _items.At(type).Amount; }

private:
    void OnItemUpdated(ItemType type, const ItemModel& item) { _repository.UpdateItem(type, item); }
    void OnPlayerSettingsRestored();

    IInventoryRepository& _repository;
    OrderedMap<ItemType, ItemModel> _items;
};
