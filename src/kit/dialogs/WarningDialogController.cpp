#include "kit/dialogs/WarningDialogController.h"

#include "kit/dialogs/AddDialog.h"

WarningDialogController& WarningDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<WarningDialogController>(parent, {.Height = 680});
    dialog._titleText = dialog.Panel().Find<DialogPanel>()->Title();
    dialog._messageText = AddParagraph(dialog.Panel(), Place::Top({776, 240}, 192));
    // The text may contain names that players chose, which must not be read as markup.
    dialog._messageText->SetPlain(true);
    dialog.AddCloseButton(AddButton(dialog.Panel(), Place::Bottom({560, 136}, 64), Ocean, "Common.Ok"));
    return dialog;
}

void WarningDialogController::MySetup(const std::string& titleText, const std::string& messageText)
{
    _titleText->SetText(titleText);
    _messageText->SetText(messageText);
}
