#include "game/play/StartDialogs.h"

#include "game/connection/InternetConnectionNotificationService.h"
#include "game/dialogs/queues/DialogsQueueController.h"
#include "game/dialogs/queues/MainGameDialogs.h"
#include "game/tutorials/TutorialsController.h"

void StartDialogs::Show(GameType type)
{
    _type = type;
    _queue.OnDialogsShown.Remove(this, &StartDialogs::OnDialogsShown);
    _queue.OnDialogsShown.Add(this, &StartDialogs::OnDialogsShown);
    _connection.TriggerCheckInternet({this, &StartDialogs::ShowDialogsOrTutorials});
}

void StartDialogs::ShowDialogsOrTutorials()
{
    _dialogs.SetupStartQueue();
    if (_type == GameType::Base && ShowNext(DialogsPlacement::MainGameBeforeTutorial))
        return;
    if (_tutorials.HasAnyTutorial(ShowTutorialEventType::OnStartLevel))
        return _tutorials.ShowTutorial(ShowTutorialEventType::OnStartLevel, false);
    if (_type == GameType::Base)
        ShowNext(DialogsPlacement::MainGame);
    else if (_type == GameType::Ruvuvovod)
        ShowNext(DialogsPlacement::DailyGame);
}

// Now the turn is with the tutorials and all others.
void StartDialogs::OnDialogsShown(DialogsPlacement placement)
{
    if (placement == DialogsPlacement::MainGameBeforeTutorial)
        ShowDialogsOrTutorials();
}

bool StartDialogs::ShowNext(DialogsPlacement placement)
{
    const bool hasDialogs = _queue.HasAvailableDialogs(placement);
    if (hasDialogs)
        _queue.ShowNextDialog(placement);
    return hasDialogs;
}
