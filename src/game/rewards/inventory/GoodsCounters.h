#pragma once

#include "base/objects/Ref.h"

class BaseDialogController;
class CoinCountView;
class InventoryButtonView;

// Where the goods of a dialog fly to.
struct GoodsCounters
{
    Ref<CoinCountView> Coins;
    Ref<InventoryButtonView> Bag;

    // For a dialog that opens in levels, too: there no settings stand right of the counter that this one covers.
    void LineUp(bool isInLevel) const;
};

// Bag and coin counter above a dialog of the main menu, just where the menu has its own.
// A bag that does not stand there slides in below the header while goods fly.
GoodsCounters AddGoodsCounters(BaseDialogController& dialog, bool hasStandingBag = true);
