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
};

// Bag and coin counter above a dialog of the main menu, just where the menu has its own.
GoodsCounters AddGoodsCounters(BaseDialogController& dialog);
