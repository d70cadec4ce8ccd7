#include "game/events/trading/CustomEventButtons.h"

#include "game/events/machine/EventMachineMapper.h"
#include "game/events/trading/CustomEventEventController.h"
#include "game/events/trading/CustomEventViewProviders.h"
#include "game/events/trading/dialog/CustomEventStartDialogController.h"
#include "game/events/trading/dialog/CustomEventTradeDialogController.h"
#include "game/play/GameLevelController.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/Sparks.h"
#include "kit/widgets/panels/Chips.h"

void BaseCustomEventButtonView::Construct()
{
    _eventController->TradesRepository().TradesUpdated.Add(this, &BaseCustomEventButtonView::UpdateHintState);
    _viewProvider->Initialized.Add(this, &BaseCustomEventButtonView::TryEnable);
}

void BaseCustomEventButtonView::TryEnable()
{
    if (!Trading().HasEvent() || Trading().IsFinalized() || !CanBeShown())
        return;
    ShowUnlocked();
    GetNode().SetActive(true);
}

void BaseCustomEventButtonView::ShowUnlocked()
{
    BaseEventScheduleButtonView::ShowUnlocked();
    Icon().SetPicture(_viewProvider->GetIcon());
    UpdateHintState();
}

void BaseCustomEventButtonView::ShowLocked(EventMachineMechanicType machineMechanicType, int unlockedLevelId)
{
    Icon().SetPicture(_viewProvider->GetIconByType(EventMachineMapper::MapToCustomEventType(machineMechanicType)));
    BaseEventScheduleButtonView::ShowLocked(machineMechanicType, unlockedLevelId);
}

void BaseCustomEventButtonView::UpdateHintState()
{
    SetBadge(Trading().IsAccepted() ? Trading().TradesRepository().TradesAvailableCount() : 0);
}

bool CustomEventGameScreenButtonView::CanBeShown() const
{
    return Trading().IsInitialized() && Trading().IsAccepted() && Trading().IsActive();
}

void CustomEventGameScreenButtonView::ShowEventDialog()
{
    Dialogs().ShowDialog<CustomEventTradeDialogController>();
}

Node& CustomEventGameScreenButtonView::TransformToAnimate() const
{
    return Icon().GetNode();
}

void CustomEventGameScreenButtonView::PlayParticle()
{
    if (IsEnabled())
        _effects->GetFromPool<EventButtonEffect>(GetNode().WorldCenter(), GetNode());
}

bool CustomEventMainMenuButtonView::CanBeShown() const
{
    return Placement() == DialogPlacementType::MainScreen || Trading().IsInitialized();
}

void CustomEventMainMenuButtonView::ShowEventDialog()
{
    if (!Trading().IsAccepted() && !Trading().IsExpired())
    {
        Dialogs().ShowDialog<CustomEventStartDialogController>().OnClosed.Add(
            this, &CustomEventMainMenuButtonView::DialogOnOnClosed);
        return;
    }
    // A player who has joined here and comes back before a level has shown the trade dialog needs no explanation of it.
    if (Trading().Settings().IsAcceptedInStartScreen)
        Trading().Settings().IsTutorialInTradeDialogShown = true;
    Dialogs().ShowDialog<CustomEventTradeDialogController>();
}

void CustomEventMainMenuButtonView::DialogOnOnClosed()
{
    if (!Trading().IsAccepted())
        return;
    Trading().Settings().IsAcceptedInStartScreen = true;
    _router->SwitchView(RouterElementType::GameLevel, {_levels.Get(), &GameLevelController::StartMainGame});
}

bool CustomEventMainMenuButtonView::HasFinalScreenAction() const
{
    const bool isShown = Trading().Settings().IsFinalDialogOnFinalScreenShown;
    return !isShown && Trading().HasEvent() && Trading().IsExpired() && !Trading().IsFinished();
}

Task<> CustomEventMainMenuButtonView::DoFinalScreenAction()
{
    Trading().Expire();
    co_await Dialogs().UntilGone(Dialogs().ShowDialog<CustomEventTradeDialogController>());
    // Set only once the dialog is closed: if the game is killed before that, the result is shown again.
    Trading().Settings().IsFinalDialogOnFinalScreenShown = true;
}
