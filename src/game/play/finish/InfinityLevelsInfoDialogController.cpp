#include "game/play/finish/InfinityLevelsInfoDialogController.h"

#include "kit/dialogs/AddDialog.h"

InfinityLevelsInfoDialogController& InfinityLevelsInfoDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<InfinityLevelsInfoDialogController>(parent, {.Title = "EndlessLevels.Title", .Height = 960});
    Node& panel = dialog.Panel();
    AddImage(panel, Place::Top({260, 260}, 232), "icons/dive");
    AddParagraph(panel, Place::Fill(72, 500, 72, 256), "EndlessLevels.Message");
    dialog.AddCloseButton(AddButton(panel, Place::Bottom({680, 168}, 64), Coral, "EndlessLevels.Button"));
    return dialog;
}
