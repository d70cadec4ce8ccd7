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

void StoreDialogs::ShowPromotionDialog()
{
    _promotions.TriggerAndMemorizePlacement(DialogPlacementType::ShopWindow);
}

void StoreDialogs::ShowStaticDialogPromotion()
{
    _customDialogs.TriggerAndMemorizePlacement(DialogPlacementType::ShopWindow);
}
