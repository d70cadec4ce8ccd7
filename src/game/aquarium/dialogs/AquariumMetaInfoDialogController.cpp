#include "game/aquarium/dialogs/AquariumMetaInfoDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumSettings.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/widgets/progress/Counter.h"

namespace
{
constexpr float ShortShellsDialogHeight = 920;
constexpr float FullShellsDialogHeight = 1032;
}

AquariumMetaInfoDialogController& AquariumMetaInfoDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<AquariumMetaInfoDialogController>(
        parent, {.Title = "Dialog.Aquarium.Info.Title", .Height = ShortShellsDialogHeight});
    Node& panel = dialog.Panel();
    Node& tile = AddImage(panel, Place::Top({808, 272}, 208), "panels/plain", Colors::TileWater).GetNode();
    AddImage(tile, Place::Center({176, 176}, {-200, 0}), "icons/shell");
    AddImage(tile, Place::Center({80, 80}, {-24, 0}), "glyphs/forward", Colors::Ocean);
    AddImage(tile, Place::Center({232, 232}, {176, 0}), "aquarium/bowl-columns");

    dialog._messageText = AddParagraph(panel, Place::Top({808, 200}, 496), "Dialog.Aquarium.Info.InfoMessage");
    dialog._oldPlayerBonus = AddCounter(panel, Place::Bottom({}, 248), "icons/shell");
    dialog._oldPlayerBonus->GetNode().SetActive(false);
    dialog._confirmButton = AddButton(
        panel, Place::Bottom({560, 144}, 64), Coral, "Dialog.Aquarium.Info.ConfirmButton.Info",
        {.Name = "ConfirmButton"});
    dialog._confirmButton->OnClick.Add(&dialog, &AquariumMetaInfoDialogController::OnConfirmClick);
    return dialog;
}

void AquariumMetaInfoDialogController::SetupDialog(AquariumInfoDialogType type)
{
    const bool isOldPlayer = type == AquariumInfoDialogType::OldPlayer;
    _oldPlayerBonus->GetNode().SetActive(isOldPlayer);
    _oldPlayerBonus->SetNumber(_settings->OldPlayerBonusShellsCount());
    Panel().SetSize({Panel().Size().X, isOldPlayer ? FullShellsDialogHeight : ShortShellsDialogHeight});

    SetText(*_messageText, Phrase::Key("Dialog.Aquarium.Info." + EnumName(type) + "Message"));
    _confirmButton->Find<ButtonLook>()->SetText(
        type == AquariumInfoDialogType::NoShells ? "Dialog.Aquarium.Info.ConfirmButton.NoShells"
                                                 : "Dialog.Aquarium.Info.ConfirmButton.Info");
    _analytics->TrackAquariumTutorialDialogEvent(type);
}

void AquariumMetaInfoDialogController::OnConfirmClick()
{
    CloseDialog();
    OnConfirm();
}
