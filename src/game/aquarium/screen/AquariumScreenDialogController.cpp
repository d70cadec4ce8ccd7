#include "game/aquarium/screen/AquariumScreenDialogController.h"

#include "engine/controls/ClickArea.h"
#include "engine/drawing/shapes/ColorRect.h"
#include "engine/nodes/Node.h"
#include "engine/nodes/Place.h"
#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/progress/AquariumCompleteController.h"
#include "game/aquarium/screen/AquariumScreenContent.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"
#include "kit/dialogs/DialogAnimator.h"
#include "kit/look/Colors.h"
#include "kit/widgets/Shapes.h"

AquariumScreenDialogController& AquariumScreenDialogController::Build(Node& parent)
{
    Node& root = parent.AddNode("AquariumScreenDialogController");
    auto& dialog = root.Add<AquariumScreenDialogController>();
    ColorRect& background = AddColorRect(root, Place::Fill(), Colors::Dim);
    background.GetNode().Add<ClickArea>();

    Node& content = root.AddNode("Content");
    content.Add<NavBarFrameRouterController>();
    dialog.SetPanel(content);
    dialog._complete = AddAquariumScreenContent(
        content, {.OnBack = {&dialog, &BaseDialogController::CloseDialog},
                  .OnPlay = {&dialog, &AquariumScreenDialogController::LeaveToPlay}});
    root.Add<DialogAnimator>(background, content).SetSliding(false);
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
