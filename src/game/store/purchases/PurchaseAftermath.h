#pragma once

#include "base/tasks/Task.h"

class CustomDialogPlacementController;
class DialogsManager;
class GoodsIssuer;
class QuestsEvents;
class SyncController;

// What follows a purchase in the rest of the game.
class PurchaseAftermath : public Object
{
public:
    PurchaseAftermath(
        GoodsIssuer& issuer, const DialogsManager& dialogs, CustomDialogPlacementController& customDialogs,
        SyncController& sync, QuestsEvents& quests)
        : _issuer(issuer),
          _dialogs(dialogs),
          _customDialogs(customDialogs),
          _sync(sync),
          _quests(quests)
    {
    }

    // The player has just bought it.
    void OnBought();
    // It was paid for at another time: the player is told as soon as nothing else is in front.
    Task<> OnRestored();
    // After either.
    void OnDelivered();

private:
    GoodsIssuer& _issuer;
    const DialogsManager& _dialogs;
    CustomDialogPlacementController& _customDialogs;
    SyncController& _sync;
    QuestsEvents& _quests;
};
