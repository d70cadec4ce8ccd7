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

    // For a dialog that also opens in levels. Levels have no settings button beside the coin counter, so their counter,
    // which this one covers, is further right.
    void AlignWithHeader(bool isInLevel) const;
};

// Adds a bag and a coin counter above a dialog, exactly where the main menu has its own. Without hasPermanentBag, the
// bag only slides in below the header while goods fly.
GoodsCounters AddGoodsCounters(BaseDialogController& dialog, bool hasPermanentBag = true);
