#include "game/events/marathon/MarathonEventMechanicController.h"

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
    if (_eventController->HasEvent() && _game->GameType() == GameType::Base)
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

BaseDialogController* MarathonEventMechanicController::ShowStartDialog()
{
    const bool isDue =
        _eventController->HasEvent() && !_eventController->IsExpired() && !_settings->IsStartDialogShown;
    return isDue ? &_dialogs->ShowDialog<MarathonStartDialogController>() : nullptr;
}

BaseDialogController* MarathonEventMechanicController::ShowEventDialog()
{
    if (!_eventController->IsInitialized())
        return nullptr;
    _settings->IsAcceptedInStartScreen = false;
    return &_dialogs->ShowDialog<MarathonEventDialogController>(
        {_buttonView.Get(), &MarathonGameScreenButtonView::TryEnable});
}
