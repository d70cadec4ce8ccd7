#pragma once

#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"

class DialogPlacementsArgumentCollector;
class DialogsManager;
class DialogsQueueController;
class GameLevelController;
class InternetConnectionNotificationService;
class MainGameDialogs;
class PromotionsDialogPlacementController;
class TutorialsController;
enum class DialogsPlacement : int;

// What opens by itself when a level has begun: the dialogs and tutorials that are due, one after another, and before
// them a word about a missing connection.
class StartDialogs : public Object
{
public:
    StartDialogs(
        const GameLevelController& levels, const DialogsManager& dialogs, DialogsQueueController& queue,
        MainGameDialogs& mainGame, PromotionsDialogPlacementController& promotions, TutorialsController& tutorials,
        InternetConnectionNotificationService& connection, DialogPlacementsArgumentCollector& arguments);

    // The player has come to main levels: the next daily one begins with an offer.
    void OfferBeforeDailyLevel();
    // The level has begun.
    Task<> Show();
    // The level is complete.
    void Stop();

private:
    void ShowDialogsOrTutorials();
    void OnDialogsShown(DialogsPlacement placement);
    void ShowDailyOffer();
    // As the player counts it; 0 when no main level is played.
    int PlayingLevel() const;

    const GameLevelController& _levels;
    const DialogsManager& _dialogs;
    DialogsQueueController& _queue;
    MainGameDialogs& _mainGame;
    PromotionsDialogPlacementController& _promotions;
    TutorialsController& _tutorials;
    InternetConnectionNotificationService& _connection;
    CancelSource _showing;
    bool _hasDailyOffer = false;
};
