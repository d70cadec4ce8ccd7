#include "game/mainlevels/finish/InfinityLevelsInfoDialogController.h"

#include "kit/dialogs/AddDialog.h"
#include "kit/widgets/panels/Emblem.h"

InfinityLevelsInfoDialogController& InfinityLevelsInfoDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<InfinityLevelsInfoDialogController>(parent, {.Title = "EndlessLevels.Title", .Height = 960});
    Node& panel = dialog.Panel();
    AddEmblem(panel, 208, 280, "icons/dive");
    AddParagraph(panel, Place::Fill(72, 500, 72, 256), "EndlessLevels.Message");
    dialog.AddCloseButton(AddButton(panel, Place::Bottom({680, 168}, 64), Coral, "EndlessLevels.Button"));
    return dialog;
}
