#pragma once

#include "base/events/Callback.h"
#include "base/objects/Object.h"

class CustomDialogPlacementController;
class DialogsManager;
class DialogsQueueController;
class PromotionsDialogPlacementController;
class RateAppController;
class RemoteValues;

// The dialogs that may open by themselves over a main level.
class MainGameDialogs : public Object
{
public:
    MainGameDialogs(
        DialogsQueueController& queue, PromotionsDialogPlacementController& promotions,
        CustomDialogPlacementController& customDialogs, RateAppController& rating, const RemoteValues& values,
        DialogsManager& dialogs)
        : _queue(queue),
          _promotions(promotions),
          _customDialogs(customDialogs),
          _rating(rating),
          _values(values),
          _dialogs(dialogs)
    {
    }

    // Fills the queue, so that ShowNextDialog(DialogsPlacement::MainGame) starts with the first of them.
    void SetupStartQueue();

private:
    void ShowPromotionDialog();
    void ShowRateAppDialog();
    void ShowRateAppNativeDialog(const Callback<>& next);
    void ShowRateAppInternalDialog(const Callback<>& next);
    void ShowStaticDialog();

    DialogsQueueController& _queue;
    PromotionsDialogPlacementController& _promotions;
    CustomDialogPlacementController& _customDialogs;
    RateAppController& _rating;
    const RemoteValues& _values;
    DialogsManager& _dialogs;
};
