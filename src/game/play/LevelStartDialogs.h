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

// Opens what is due at the start of a level: first a notice if there is no connection, then dialogs and tutorials, one
// after another.
class LevelStartDialogs : public Object
{
public:
    LevelStartDialogs(
        const GameLevelController& levels, const DialogsManager& dialogs, DialogsQueueController& queue,
        MainGameDialogs& mainGame, PromotionsDialogPlacementController& promotions, TutorialsController& tutorials,
        InternetConnectionNotificationService& connection, DialogPlacementsArgumentCollector& arguments);

    // Called when a main level starts: the next daily level may then begin with an offer.
    void QueueDailyLevelOffer();
    // Called when the level has started.
    Task<> Show();
    // Called when the level is complete: nothing more opens.
    void Stop();

private:
    void ShowDialogsOrTutorials();
    void OnDialogsShown(DialogsPlacement placement);
    void ShowDailyOffer();
    // The number of the main level as the player sees it; 0 in other modes.
    int PlayingLevel() const;

    const GameLevelController& _levels;
    const DialogsManager& _dialogs;
    DialogsQueueController& _queue;
    MainGameDialogs& _mainGame;
    PromotionsDialogPlacementController& _promotions;
    TutorialsController& _tutorials;
    InternetConnectionNotificationService& _connection;
    CancelSource _showing;
    bool _isDailyOfferQueued = false;
};
