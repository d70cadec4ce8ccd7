#include "game/events/marathon/MarathonEventMechanicController.h"

#include "game/events/machine/EventMachineController.h"
#include "game/events/marathon/MarathonButtonViews.h"
#include "game/events/marathon/MarathonEventController.h"
#include "game/events/marathon/MarathonEventDialogController.h"
#include "game/events/marathon/MarathonStartDialogController.h"
#include "game/placements/DialogsQueueController.h"
#include "game/play/combo/ComboController.h"
#include "game/play/GameLevelController.h"
#include "kit/dialogs/DialogsManager.h"

void MarathonEventMechanicController::Construct(ComboController& combo)
{
    Super::Construct();
    combo.OnComboPointsChanged.Add(_eventController.Get(), &MarathonEventController::AddScore);
}

void MarathonEventMechanicController::LevelClear()
{
    if (_eventController->HasEvent() && (_eventController->IsFinalized() || _eventController->IsExpired()))
        _eventController->Expire();
}

void MarathonEventMechanicController::OnLevelStart(LevelInfo* level)
{
    Super::OnLevelStart(level);
    const EventMachineEvent* event = _machine->CurrentActiveEvent();
    const bool isCurrent = event && event->EventMechanicType == _eventController->Type();
    if (isCurrent && _eventController->HasEvent() && _game->GameType() == GameType::Base)
        AddStartDialogsToQueue();
}

void MarathonEventMechanicController::AddStartDialogsToQueue()
{
    constexpr DialogsPlacement placement = DialogsPlacement::MainGameBeforeTutorial;
    if (!_settings->IsAcceptedInStartScreen)
    {
        if (_settings->IsStartDialogShown)
            return;
        _queue->AddDialog(placement, this, &MarathonEventMechanicController::ShowStartDialog);
    }
    _queue->AddDialog(placement, this, &MarathonEventMechanicController::ShowEventDialog);
}

void MarathonEventMechanicController::ShowStartDialog()
{
    if (_eventController->HasEvent() && !_eventController->IsExpired() && !_settings->IsStartDialogShown)
        _dialogs->ShowDialog<MarathonStartDialogController>().OnClosed.Add(
            this, &MarathonEventMechanicController::OnStartDialogClosed);
}

// After "Not now" nothing else opens before this level.
void MarathonEventMechanicController::OnStartDialogClosed()
{
    if (!_eventController->IsInitialized())
        _queue->ClearActions(DialogsPlacement::MainGameBeforeTutorial);
}

void MarathonEventMechanicController::ShowEventDialog()
{
    if (!_eventController->IsInitialized())
        return;
    _settings->IsAcceptedInStartScreen = false;
    _dialogs->ShowDialog<MarathonEventDialogController>({_buttonView.Get(), &MarathonGameScreenButtonView::TryEnable});
}
