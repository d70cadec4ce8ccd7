#include "game/events/trading/CustomEventInventory.h"

CustomEventInventory::CustomEventInventory(CustomEventPlayerSettings& settings) : _settings(settings)
{
    const TierCounts stored = settings.StoredItems;
    for (const CustomEventTier tier : CustomEventTiers)
        _items.Add(tier, stored.Contains(tier) ? stored.At(tier) : 0);
}

void CustomEventInventory::ClearInventory()
{
    TierCounts counts = _items;
    for (auto& [tier, count] : counts)
        count = 0;
    Store(counts);
}

void CustomEventInventory::Change(TierCounts items, int sign)
{
    for (auto& [tier, count] : items)
    {
        if (count < 1)
            return;
        count = GetTierItemsCount(tier) + sign * count;
    }
    Store(items);
}

void CustomEventInventory::Store(const TierCounts& counts)
{
    for (const auto& [tier, count] : counts)
        _items.Set(tier, count);
    _settings.StoredItems = _items;
    ItemsChanged(counts);
}
