#include "game/aquarium/dialogs/AquariumEndDialogController.h"

#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/Explanation.h"

AquariumEndDialogController& AquariumEndDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<AquariumEndDialogController>(parent, {.Title = "Dialog.Aquarium.FinalScreen.Title", .Height = 1048});
    Node& panel = dialog.Panel();
    AddImage(panel, Place::Top({640, 560}, 88), "glyphs/glow", Colors::Glow);
    AddImage(panel, Place::Top({220, 220}, 280, -256), "aquarium/bowl-garden");
    AddImage(panel, Place::Top({220, 220}, 280, 256), "aquarium/bowl-parade");
    AddImage(panel, Place::Top({300, 300}, 216), "aquarium/bowl-deep");
    AddLabel(panel, Place::Top({808, 112}, 544), Style::RowLabel, "Dialog.Aquarium.FinalScreen.Message1");
    AddParagraph(panel, Place::Top({808, 160}, 656), "Dialog.Aquarium.FinalScreen.Message2", Colors::InkSoft);

    AddOkButton(dialog);
    return dialog;
}
