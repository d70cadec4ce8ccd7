#pragma once

#include "base/objects/Object.h"
#include "kit/goods/ItemType.h"

// The player's helpers and spins.
class InventoryController : public Object
{
public:
    int GetItemAmount(ItemType) const { return 0; }
    bool HasItem(ItemType type) const { return GetItemAmount(type) > 0; }
};
