#pragma once

#include "game/events/trading/CustomEventPlayerSettings.h"

// The items that the player has collected in this event. A change in which any count is below 1 is ignored as a whole.
class CustomEventInventory : public Object
{
public:
    explicit CustomEventInventory(CustomEventPlayerSettings& settings);

    // The new counts of the tiers that were touched.
    Event<TierCounts> ItemsChanged;

    const TierCounts& ItemsStored() const { return _items; }
    int GetTierItemsCount(CustomEventTier tier) const { return _items.Contains(tier) ? _items.At(tier) : 0; }
    void AddItem(CustomEventTier tier, int count) { AddItems({{tier, count}}); }
    void SpendItem(CustomEventTier tier, int count) { SpendItems({{tier, count}}); }
    void AddItems(const TierCounts& items) { Change(items, 1); }
    void SpendItems(const TierCounts& items) { Change(items, -1); }
    void SetItemsCheated(const TierCounts& counts) { Store(counts); }
    void ClearInventory();

private:
    void Change(TierCounts items, int sign);
    void Store(const TierCounts& counts);

    CustomEventPlayerSettings& _settings;
    TierCounts _items;
};
