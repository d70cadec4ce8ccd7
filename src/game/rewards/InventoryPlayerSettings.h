#pragma once

#include "kit/player/Saved.h"

// What the player owns besides coins. So far that is turns of the wheel of fortune.
class InventoryPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<int, SavedForm::Protected> ItemFreeSpinAmount{this, "_ItemFreeSpinAmount"};
    Saved<int, SavedForm::Protected> ItemPurchasedSpinAmount{this, "_ItemPurchasedFreeSpinAmount"};

    std::string StoreInventoryState() const { return {}; }
};
