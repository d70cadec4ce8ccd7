#include "game/rewards/inventory/InventoryDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/rewards/inventory/InventoryItemController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/sound/AudioName.h"

InventoryDialogController& InventoryDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<InventoryDialogController>(parent, {.Title = "Inventory.Title", .Height = 984});
    dialog.SetSounds(AudioName::DialogInventoryIn, AudioName::DialogInventoryOut);

    Node& panel = dialog.Panel();
    const auto add = [&](ItemType type, float x, float y) -> InventoryItemController&
    { return InventoryItemController::Build(panel, Place::Box(x, y, 272, 344), type); };
    add(ItemType::Hint1, 40, 212);
    add(ItemType::Hint2, 332, 212);
    add(ItemType::Hint3, 624, 212);
    add(ItemType::Hint4, 186, 576);
    add(ItemType::FreeSpin, 478, 576).SumUpWith({ItemType::PurchaseSpin});
    return dialog;
}

void InventoryDialogController::ShowDialog(Callback<> onComplete)
{
    BaseDialogController::ShowDialog(std::move(onComplete));
    _analytics->TrackHintStorageScreenOpen();
}
