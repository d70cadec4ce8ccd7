#include "game/store/shop/StoreDialogs.h"

#include "game/placements/CustomDialogPlacementController.h"
#include "game/placements/DialogsQueueController.h"
#include "game/store/promotions/PromotionsDialogPlacementController.h"

void StoreDialogs::SetupDialogs()
{
    _queue.ClearActions(DialogsPlacement::ShopClosed);
    _queue.AddDialog(DialogsPlacement::ShopClosed, this, &StoreDialogs::ShowPromotionDialog);
    _queue.AddDialog(DialogsPlacement::ShopClosed, this, &StoreDialogs::ShowStaticDialogPromotion);
}

BaseDialogController* StoreDialogs::ShowPromotionDialog()
{
    return _promotions.TriggerAndMemorizePlacement(DialogPlacementType::ShopWindow);
}

BaseDialogController* StoreDialogs::ShowStaticDialogPromotion()
{
    return _customDialogs.TriggerAndMemorizePlacement(DialogPlacementType::ShopWindow);
}
