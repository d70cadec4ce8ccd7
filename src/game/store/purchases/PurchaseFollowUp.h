#pragma once

#include "base/tasks/Task.h"

class CustomDialogPlacementController;
class DialogsManager;
class GoodsIssuer;
class QuestsEvents;
class SyncController;

// What follows a purchase in the rest of the game.
class PurchaseFollowUp : public Object
{
public:
    PurchaseFollowUp(
        GoodsIssuer& issuer, const DialogsManager& dialogs, CustomDialogPlacementController& customDialogs,
        SyncController& sync, QuestsEvents& quests)
        : _issuer(issuer),
          _dialogs(dialogs),
          _customDialogs(customDialogs),
          _sync(sync),
          _quests(quests)
    {
    }

    // For a purchase that the player has just made.
    void OnBought();
    // For an earlier purchase whose goods have only arrived now. Tells the player as soon as no other dialog is open.
    Task<> OnRestored();
    // For every purchase, after one of the two above.
    void OnDelivered();

private:
    GoodsIssuer& _issuer;
    const DialogsManager& _dialogs;
    CustomDialogPlacementController& _customDialogs;
    SyncController& _sync;
    QuestsEvents& _quests;
};
