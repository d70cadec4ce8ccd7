#include "game/dive/DepthSecretsDialogs.h"

#include "game/analytics/AppAnalytics.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

namespace
{
// Adds the submarine between plants and fish, a text and a button. Returns the button.
Button& LayOutDiveDialog(Node& panel, Color water, Phrase text, Phrase action)
{
    Node& scene = AddImage(panel, Place::Top({808, 400}, 208), "panels/plain", water).GetNode();
    AddImage(scene, Place::BottomLeft({104, 224}, 40), "scenes/kelp");
    AddImage(scene, Place::BottomLeft({108, 112}, 120), "scenes/fan-coral");
    AddImage(scene, Place::BottomRight({88, 190}, 36), "scenes/kelp");
    AddImage(scene, Place::BottomRight({96, 112}, 116), "scenes/tubes");
    AddImage(scene, Place::TopRight({88, 88}, 90, 44), "creatures/fish-sun");
    AddImage(scene, Place::TopRight({54, 54}, 44, 124), "creatures/fish-sun");
    AddImage(scene, Place::TopLeft({32, 32}, 216, 110), "map/bubble-small");
    AddImage(scene, Place::TopLeft({22, 22}, 196, 68), "map/bubble-small");
    AddImage(scene, Place::Center({46, 92}, {-107, 11}), "map/propeller-1");
    AddImage(scene, Place::Center({270, 225}, {0, 30}), "map/submarine");

    AddParagraph(panel, Place::TopRow(220, 624, 64, 64), std::move(text));
    Button& button =
        AddButton(panel, Place::Bottom({600, 152}, 64), Coral, std::move(action), {.Name = "ActionButton"});
    return button;
}
}

DepthSecretsNewGameModeDialogController& DepthSecretsNewGameModeDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<DepthSecretsNewGameModeDialogController>(
        parent, {.Title = "Crossword.Start.Dialog.Title", .Height = 1080});
    LayOutDiveDialog(dialog.Panel(), Colors::DiveBands[0], "Crossword.Start.Dialog.Text", "Common.Ok")
        .OnClick.Add(&dialog, &DepthSecretsNewGameModeDialogController::OnOkClick);
    return dialog;
}

void DepthSecretsNewGameModeDialogController::ShowDialog(Callback<> onComplete)
{
    _closeSource = "close_button";
    _settings->IsNewGameModeDialogShown = true;
    _analytics->TrackDepthSecretsNewModeDialogOpen();
    Super::ShowDialog(std::move(onComplete));
}

void DepthSecretsNewGameModeDialogController::OnOkClick()
{
    _closeSource = "ok_button";
    CloseDialog();
}

void DepthSecretsNewGameModeDialogController::CloseDialogByManager(Callback<> onComplete)
{
    _analytics->TrackDepthSecretsNewModeDialogClose(_closeSource);
    Super::CloseDialogByManager(std::move(onComplete));
}

DepthSecretsFinalDepthDialogController& DepthSecretsFinalDepthDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<DepthSecretsFinalDepthDialogController>(
        parent, {.Title = "Crossword.End.Dialog.Title", .Height = 1080});
    LayOutDiveDialog(dialog.Panel(), Colors::DiveBands[2], "Crossword.End.Dialog.Text", "Common.Ok")
        .OnClick.Add(&dialog, &BaseDialogController::CloseDialog);
    dialog._depth = AddLabel(dialog.Panel(), Place::Top({360, 80}, 504), Style::Title, "", Colors::White);
    dialog._depth->GetNode().SetName("MaxDepth");
    return dialog;
}

void DepthSecretsFinalDepthDialogController::SetupMaxDepth(int maxDepth)
{
    SetText(*_depth, {"Crossword.End.Dialog.Depth", maxDepth});
}

void DepthSecretsFinalDepthDialogController::ShowDialog(Callback<> onComplete)
{
    _analytics->TrackDepthSecretsEndLevelDialogOpen();
    Super::ShowDialog(std::move(onComplete));
}
