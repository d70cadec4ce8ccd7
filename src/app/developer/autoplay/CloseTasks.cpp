#include "app/developer/autoplay/CloseTasks.h"

#include "app/developer/autoplay/DisableTasks.h"
#include "engine/frame/Wait.h"
#include "game/events/letters/EventMechanicTutorial.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/play/GameLevelController.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/screens/BlackScreen.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/BaseDialogAnimator.h"
#include "kit/dialogs/DialogsManager.h"

namespace
{
// Not CloseDialogImmediately, because that drops the dialog's listeners: queues, tutorials, the play time and the final
// screen would wait forever for the dialog to close.
void CloseAtOnce(DialogsManager& dialogs, BaseDialogController& dialog)
{
    dialogs.CloseDialog(dialog);
    dialog.Find<BaseDialogAnimator>()->Complete();
}
}

Task<> CloseDialogTask::Execute(CancelToken token)
{
    CreateScreenshotDirectory();
    co_await CloseDialogs(token);
}

Task<> CloseDialogTask::CloseDialogs(CancelToken token)
{
    for (;;)
    {
        co_await Wait::Until([this] { return _dialogs->IsExistDialogs(); }, token);
        co_await TakeScreenshot("Dialog", token);
        co_await Wait::Seconds(_settings.CloseDialogDelay, token);
        co_await Wait::Until([this] { return IsDialogAtRest(); }, token);
        if (BaseDialogController* dialog = _dialogs->LastDialog())
            Guarded("auto-play", [&] { CloseAtOnce(*_dialogs, *dialog); });
    }
}

// True when no dialog is moving and no chest is being opened.
bool CloseDialogTask::IsDialogAtRest() const
{
    return !_interaction->IsLockedByGame() && _chests->GetNode().Children().empty();
}

Task<> CloseTutorialsTask::Execute(CancelToken token)
{
    CreateScreenshotDirectory();
    co_await CloseTutorials(token);
}

Task<> CloseTutorialsTask::CloseTutorials(CancelToken token)
{
    for (;;)
    {
        co_await Wait::Until([this] { return IsTutorialWaiting(); }, token);
        co_await TakeScreenshot("Tutorial", token);
        co_await Wait::Seconds(_settings.CloseTutorialsDelay, token);
        if (!IsTutorialWaiting() || TryTapTutorial())
            continue;
        _unLocker->ResetAllUnLockerTutorials();
        ConfirmActiveTutorials(UnLockerUpdateEvent::OnLevelStart);
        ConfirmActiveTutorials(UnLockerUpdateEvent::OnLevelEnd);
    }
}

// Tutorials that are dialogs do not count. CloseDialogTask closes them.
bool CloseTutorialsTask::IsTutorialWaiting() const
{
    return (_tutorials->HasAnyActiveTutorial() || _letterTutorial->IsShown()) && !_dialogs->IsExistDialogs() &&
           !_interaction->IsLockedByGame();
}

bool CloseTutorialsTask::TryTapTutorial()
{
    if (_letterTutorial->IsShown())
    {
        _blackScreen->Click();
        return true;
    }
    const Node* hand = _levels->GetNode().FindNode("StarfishCounter/TutorialCursor");
    if (!hand || !hand->IsActiveInTree())
        return false;
    Tap(*_levels->GetNode().FindNode("StarfishCounter"));
    return true;
}

void CloseTutorialsTask::ConfirmActiveTutorials(UnLockerUpdateEvent event)
{
    for (const auto& element : _unLocker->GetUnlockersByEvent(event))
        if (element->UpdateAndCheckIsTutorialActive())
            element->OnTutorialConfirm(true);
}
