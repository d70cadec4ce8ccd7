#include "game/rewards/inventory/InventoryDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/levels/unlocking/GameElements.h"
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
    dialog._seaStars = add(ItemType::Hint4, 186, 576).GetNode();
    InventoryItemController& spins = add(ItemType::FreeSpin, 478, 576);
    spins.SumUpWith({ItemType::PurchaseSpin});
    dialog._spins = spins.GetNode();
    return dialog;
}

void InventoryDialogController::ShowDialog(Callback<> onComplete)
{
    const bool hasSpins = !_elements->IsOff(UnLockElementType::Roulette);
    _spins->SetActive(hasSpins);
    _seaStars->SetPlace(Place::Box(hasSpins ? 186 : 332, 576, 272, 344));
    BaseDialogController::ShowDialog(std::move(onComplete));
    _analytics->TrackHintStorageScreenOpen();
}
