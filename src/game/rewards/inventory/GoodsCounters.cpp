#include "game/rewards/inventory/GoodsCounters.h"

#include "engine/layout/SafeArea.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "kit/dialogs/BaseDialogController.h"
#include "kit/player/coins/CoinCountView.h"

void GoodsCounters::AlignWithHeader(bool isInLevel) const
{
    Coins->GetNode().SetPosition({isInLevel ? -40.f : -176.f, Coins->GetNode().Position().Y});
}

GoodsCounters AddGoodsCounters(BaseDialogController& dialog, bool hasPermanentBag)
{
    Node& header = dialog.Panel().Parent()->AddNode("Counters");
    header.Add<SafeAreaFitter>();
    // It has a plus because it covers the menu's counter, but the plus does nothing here.
    CoinCountView& coins = AddCoinCountView(header, Place::TopRight({}, 176, 80), true);
    coins.GetNode().SetTouchable(false);
    if (!hasPermanentBag)
        return {coins, AddHideableInventoryButton(header, 200)};
    return {coins, AddInventoryButton(header, Place::TopLeft({112, 112}, 176, 64), ButtonPlace::DailyBonus)};
}
