#include "game/store/purchases/PurchaseFollowUp.h"

#include "engine/frame/Wait.h"
#include "game/account/SyncController.h"
#include "game/placements/CustomDialogPlacementController.h"
#include "game/progress/QuestsEvents.h"
#include "game/store/purchases/GoodsIssuer.h"
#include "kit/dialogs/DialogsManager.h"

void PurchaseFollowUp::OnBought()
{
    _sync.SetFirestoreNeedToSave();
    Guarded("dialog after a purchase", [&] { _customDialogs.TriggerPlacement(DialogPlacementType::AfterInApp); });
}

Task<> PurchaseFollowUp::OnRestored()
{
    // The store delivers one purchase a frame; they are all shown together.
    co_await Wait::Seconds(0.5);
    co_await _dialogs.UntilScreenIsFree();
    _issuer.ShowPurchaseRestoreDialog();
}

void PurchaseFollowUp::OnDelivered()
{
    _quests.OnBoughtProduct();
}
