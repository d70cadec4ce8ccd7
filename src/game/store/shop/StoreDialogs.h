#pragma once

#include "base/objects/Object.h"

class CustomDialogPlacementController;
class DialogsQueueController;
class PromotionsDialogPlacementController;

// What may open when the player leaves the shop.
class StoreDialogs : public Object
{
public:
    StoreDialogs(
        DialogsQueueController& queue, PromotionsDialogPlacementController& promotions,
        CustomDialogPlacementController& customDialogs)
        : _queue(queue),
          _promotions(promotions),
          _customDialogs(customDialogs)
    {
    }

    // Called each time the shop opens. ShowNextDialog(DialogsPlacement::ShopClosed) then starts with these dialogs.
    void SetupDialogs();

private:
    void ShowPromotionDialog();
    void ShowStaticDialogPromotion();

    DialogsQueueController& _queue;
    PromotionsDialogPlacementController& _promotions;
    CustomDialogPlacementController& _customDialogs;
};
