#pragma once

#include "base/objects/Object.h"
#include "game/play/GameType.h"

class DialogsQueueController;
class InternetConnectionNotificationService;
class MainGameDialogs;
class TutorialsController;
enum class DialogsPlacement : int;

// What comes between the board and the player when a level begins: a missing connection, dialogs or a tutorial.
class StartDialogs : public Object
{
public:
    StartDialogs(
        InternetConnectionNotificationService& connection, DialogsQueueController& queue, MainGameDialogs& dialogs,
        TutorialsController& tutorials)
        : _connection(connection),
          _queue(queue),
          _dialogs(dialogs),
          _tutorials(tutorials)
    {
    }

    // The board is ready.
    void Show(GameType type);

private:
    void ShowDialogsOrTutorials();
    void OnDialogsShown(DialogsPlacement placement);
    bool ShowNext(DialogsPlacement placement);

    InternetConnectionNotificationService& _connection;
    DialogsQueueController& _queue;
    MainGameDialogs& _dialogs;
    TutorialsController& _tutorials;
    GameType _type = GameType::None;
};
