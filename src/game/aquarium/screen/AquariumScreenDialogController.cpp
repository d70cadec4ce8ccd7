#include "game/aquarium/screen/AquariumScreenDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/progress/AquariumCompleteController.h"
#include "game/aquarium/screen/AquariumScreenContent.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"
#include "kit/dialogs/AddDialog.h"

AquariumScreenDialogController& AquariumScreenDialogController::Build(Node& parent)
{
    auto& dialog = AddScreenDialog<AquariumScreenDialogController>(parent);
    dialog.Panel().Add<NavBarFrameRouterController>();
    dialog._complete = AddAquariumScreenContent(
        dialog.Panel(), {.OnBack = {&dialog, &BaseDialogController::CloseDialog},
                         .OnPlay = {&dialog, &AquariumScreenDialogController::LeaveToPlay}});
    return dialog;
}

NavBarFrameRouterController& AquariumScreenDialogController::Router() const
{
    return *Panel().Find<NavBarFrameRouterController>();
}

bool AquariumScreenDialogController::IsCancelable() const
{
    return !_complete->IsShown();
}

void AquariumScreenDialogController::OnInitialize()
{
    BaseDialogController::OnInitialize();
    Router().UpdateListeners();
    Router().InvokeStartEvent();
}

void AquariumScreenDialogController::OnSetup()
{
    OnPlay.Clear();
    Router().InvokeSetupEvent();
    _settings->MarkScreenShown();
    _analytics->TrackAquariumScreen();
}

// Waits for the animation, so that a chest that is still due comes out of a visible bar.
void AquariumScreenDialogController::OnDialogAnimationComplete()
{
    Router().InvokeActivateEvent();
}

void AquariumScreenDialogController::OnReset()
{
    Router().InvokeResetEvent();
}

void AquariumScreenDialogController::LeaveToPlay()
{
    OnClosed.Add(this, [](AquariumScreenDialogController& self) { self.OnPlay(); });
    CloseDialog();
}
