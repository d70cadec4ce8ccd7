#pragma once

#include "engine/nodes/Component.h"
#include "kit/goods/ItemType.h"

class Chip;
class Image;
class InventoryController;

// A tile of the bag: picture, name and amount of an item.
class InventoryItemView : public Component
{
public:
    static InventoryItemView& Build(Node& parent, const Place& place, const std::string& nameKey);

    void UpdateIconSprite(std::string picture);
    void UpdateAmount(int amount);

private:
    Ref<Image> _icon;
    Ref<Chip> _amount;
};

// Keeps the amount on its tile up to date.
class InventoryItemController : public Component
{
public:
    static InventoryItemController& Build(Node& parent, const Place& place, ItemType type);

    explicit InventoryItemController(ItemType type) : _itemTypes{type} {}

    // Adds items that are counted on the same tile.
    void SumUpWith(const std::vector<ItemType>& types);
    int GetItemsAmount() const;

    void OnCreate() override;

private:
    void UpdateView();

    // The item that the tile shows comes first.
    std::vector<ItemType> _itemTypes;
    Service<InventoryController> _inventory;
};
