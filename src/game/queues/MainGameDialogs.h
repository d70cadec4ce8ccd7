#pragma once

#include "base/objects/Object.h"

class BaseDialogController;
class CustomDialogPlacementController;
class DialogsQueueController;
class PromotionsDialogPlacementController;
class RateAppController;

// What may open by itself over a level.
class MainGameDialogs : public Object
{
public:
    MainGameDialogs(
        DialogsQueueController& queue, PromotionsDialogPlacementController& promotions,
        CustomDialogPlacementController& customDialogs, RateAppController& rating)
        : _queue(queue),
          _promotions(promotions),
          _customDialogs(customDialogs),
          _rating(rating)
    {
    }

    // ShowNextDialog(DialogsPlacement::MainGame) begins with them.
    void SetupStartQueue();

private:
    BaseDialogController* ShowPromotionDialog();
    void ShowRateAppDialog();
    BaseDialogController* ShowStaticDialog();

    DialogsQueueController& _queue;
    PromotionsDialogPlacementController& _promotions;
    CustomDialogPlacementController& _customDialogs;
    RateAppController& _rating;
};
