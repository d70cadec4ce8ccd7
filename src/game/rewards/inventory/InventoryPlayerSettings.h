#pragma once

#include "kit/goods/ItemType.h"
#include "kit/player/Saved.h"

// The inventory in the cloud: amounts by the names of the items. Spins that were bought stay on the device.
using InventorySnapshot = OrderedMap<std::string, int>;

// What the player owns besides coins, in all languages. Features change it through the InventoryController.
class InventoryPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<int, SaveFormat::Protected> ItemHint1Amount{this, "_ItemHint1Amount"};
    Saved<int, SaveFormat::Protected> ItemHint2Amount{this, "_ItemHint2Amount"};
    Saved<int, SaveFormat::Protected> ItemHint3Amount{this, "_ItemHint3Amount"};
    Saved<int, SaveFormat::Protected> ItemHint4Amount{this, "_ItemHint4Amount"};
    Saved<int, SaveFormat::Protected> ItemFreeSpinAmount{this, "_ItemFreeSpinAmount"};
    Saved<int, SaveFormat::Protected> ItemPurchasedSpinAmount{this, "_ItemPurchasedFreeSpinAmount"};

    int Amount(ItemType type) const;
    // Free spins below 0 are reported and stored as 0.
    void SetAmount(ItemType type, int amount);

    InventorySnapshot GetSnapshot() const;
    // Items that are missing from the snapshot keep their amount.
    void SetSnapshot(const InventorySnapshot& snapshot);

    // All six amounts as text, in the format of earlier versions.
    std::string StoreInventoryState() const;
    void RestoreInventoryState(const std::string& text);

private:
    void ReportNegativeSpins() const;
};
