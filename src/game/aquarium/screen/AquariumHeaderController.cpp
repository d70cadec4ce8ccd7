#include "game/aquarium/screen/AquariumHeaderController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/counters/AquariumDataViews.h"
#include "game/aquarium/dialogs/AquariumMetaInfoDialogController.h"
#include "game/aquarium/dialogs/AquariumShowcaseDialogController.h"
#include "game/aquarium/screen/AquariumViewController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"

AquariumHeaderController& AquariumHeaderController::Build(
    Node& parent, AquariumViewController& viewController, Callback<> onBack)
{
    Node& root = parent.AddNode("Header");
    auto& header = root.Add<AquariumHeaderController>();
    header._viewController = viewController;
    header._onBack = std::move(onBack);

    AddBackButton(root).OnClick.Add(&header, &AquariumHeaderController::OnBackClick);

    Button& showcase = AddIconButton(root, Place::Box(168, 64, 112, 112), "glyphs/grid", Colors::Ocean, 64);
    showcase.GetNode().SetName("ShowcaseButton");
    showcase.OnClick.Add(&header, &AquariumHeaderController::OnAllAquariumsClick);
    header._allAquariumButton = showcase.GetNode();
    header._allAquariumNotification = AddBadge(showcase.GetNode(), "!").GetNode().Parent();

    Node& shells = AquariumShellsCountView::Build(root, Place::TopRight({}, 40, 80)).GetNode();
    shells.Add<Button>().OnClick.Add(&header, &AquariumHeaderController::OnShellsCountClick);
    shells.Add<ButtonAudioController>(AudioName::ButtonCommon);
    return header;
}

void AquariumHeaderController::UpdateAllAquariumsButton()
{
    _allAquariumNotification->SetActive(_settings->HasAquariumShowcaseNotification);
}

Tween AquariumHeaderController::PlayAllAquariumsUpdate()
{
    UpdateAllAquariumsButton();
    return Tween::PunchScale(*_allAquariumButton, 0.2f, 0.75f, 0, 1).SetEase(Ease::OutQuad);
}

void AquariumHeaderController::OnAllAquariumsClick()
{
    _settings->HasAquariumShowcaseNotification = false;
    UpdateAllAquariumsButton();
    _dialogs->ShowDialog<AquariumShowcaseDialogController>().SetupDialog(*_viewController);
}

void AquariumHeaderController::OnShellsCountClick()
{
    _dialogs->ShowDialog<AquariumMetaInfoDialogController>().SetupDialog(AquariumInfoDialogType::Info);
}

void AquariumHeaderController::OnBackClick()
{
    _analytics->TrackMainScreenBackClickEvent("aquarium");
    _onBack();
}
