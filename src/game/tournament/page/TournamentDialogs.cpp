#include "game/tournament/page/TournamentDialogs.h"

#include "engine/controls/ClickArea.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxTutorialDialogController.h"
#include "game/tournament/page/TournamentContentController.h"
#include "game/tournament/page/TournamentRewardController.h"
#include "game/tournament/TournamentGameConfig.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

Node& AddRankingStep(Node& panel, int index, Phrase phrase)
{
    const float top = 208 + float(index) * 232;
    AddLabel(panel, Place::TopLeft({440, 208}, 448, top), Style::Body, std::move(phrase), Colors::Ink, AlignX::Left)
        .SetFit(TextFit::Paragraph);
    return AddImage(panel, Place::TopLeft({368, 208}, 48, top), "panels/plain", Colors::TileWater).GetNode();
}

TournamentTutorialDialogController& TournamentTutorialDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<TournamentTutorialDialogController>(parent, {.Title = "Tournament.Mechanic.Name", .Height = 1136});
    Node& panel = dialog.Panel();
    dialog._view = MoneyBoxTutorialDialogView::Build(
        AddRankingStep(panel, 0, "Tournament.TutorialDialog.Message1"), Place::Center({336, 64}));
    Node& leagues = AddRankingStep(panel, 1, "Tournament.TutorialDialog.Message2");
    for (int league = 0; league < 3; ++league)
    {
        const float size = 88 + 20 * float(league);
        AddImage(
            leagues, Place::Center({size, size}, {float(league - 1) * 108 - 8, 0}),
            TournamentGameConfig::GetTrophySprite(league));
    }
    AddImage(
        AddRankingStep(panel, 2, "Tournament.TutorialDialog.Message3"), Place::Center({168, 168}),
        "items/chest-violet");
    Button& ok = AddButton(panel, Place::Bottom({560, 144}, 64), Coral, "Common.Ok");
    ok.GetNode().SetName("OkButton");
    dialog.AddCloseButton(ok);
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
    Node& root = parent.AddNode("TournamentScreenDialogController");
    auto& dialog = root.Add<TournamentScreenDialogController>();
    ColorRect& background = AddColor(root, Place::Fill(), Colors::Dim);
    Node& panel = root.AddNode("Content");
    panel.Add<ClickArea>();
    dialog.SetPanel(panel);
    dialog._routerController = panel.Add<NavBarFrameRouterController>();
    root.Add<DialogAnimator>(background, panel).SetSliding(false);

    auto& content = TournamentContentController::Build(panel, true);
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
