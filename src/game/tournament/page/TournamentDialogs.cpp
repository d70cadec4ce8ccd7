#include "game/tournament/page/TournamentDialogs.h"

#include "game/rewards/moneybox/dialogs/MoneyBoxTutorialDialogController.h"
#include "game/tournament/page/TournamentContentController.h"
#include "game/tournament/page/TournamentRewardController.h"
#include "game/tournament/TournamentGameConfig.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/Explanation.h"
#include "kit/widgets/Shapes.h"

TournamentTutorialDialogController& TournamentTutorialDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<TournamentTutorialDialogController>(parent, {.Title = "Tournament.Mechanic.Name", .Height = 1136});
    Node& panel = dialog.Panel();
    dialog._view = MoneyBoxTutorialDialogView::Build(
        AddExplanationStep(panel, 0, "Tournament.TutorialDialog.Message1"), Place::Center({336, 64}));
    Node& leagues = AddExplanationStep(panel, 1, "Tournament.TutorialDialog.Message2");
    for (int league = 0; league < 3; ++league)
    {
        const float size = 88 + 20 * float(league);
        AddImage(
            leagues, Place::Center({size, size}, {float(league - 1) * 108 - 8, 0}),
            TournamentGameConfig::GetTrophySprite(league));
    }
    AddImage(
        AddExplanationStep(panel, 2, "Tournament.TutorialDialog.Message3"), Place::Center({168, 168}),
        "items/chest-violet");
    AddOkButton(dialog);
    return dialog;
}

void TournamentTutorialDialogController::OnSetup()
{
    _view->Setup();
}

void TournamentTutorialDialogController::OnDialogAnimationComplete()
{
    _saved->IsTutorialShown = true;
}

TournamentScreenDialogController& TournamentScreenDialogController::Build(Node& parent)
{
    auto& dialog = AddScreenDialog<TournamentScreenDialogController>(parent);
    dialog._routerController = dialog.Panel().Add<NavBarFrameRouterController>();

    auto& content = TournamentContentController::Build(dialog.Panel(), true);
    content.BackButton().GetNode().SetName("CloseButton");
    dialog.AddCloseButton(content.BackButton());
    content.Reward().SetRewardCompleteCallback(
        {&dialog, [](TournamentScreenDialogController& self) { self.Dialogs().CloseDialog(self); }});
    return dialog;
}

void TournamentScreenDialogController::OnInitialize()
{
    BaseDialogController::OnInitialize();
    _routerController->UpdateListeners();
    _routerController->InvokeStartEvent();
}

void TournamentScreenDialogController::OnSetup()
{
    _routerController->InvokeSetupEvent();
}

void TournamentScreenDialogController::OnDialogAnimationComplete()
{
    _routerController->InvokeActivateEvent();
}

void TournamentScreenDialogController::OnReset()
{
    _routerController->InvokeHideEvent();
    _routerController->InvokeResetEvent();
}
