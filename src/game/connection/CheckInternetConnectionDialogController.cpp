#include "game/connection/CheckInternetConnectionDialogController.h"

#include "game/dialogs/AddDialog.h"

CheckInternetConnectionDialogController& CheckInternetConnectionDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<CheckInternetConnectionDialogController>(
        parent, {.Title = "Dialog.CheckInternet.Title", .Height = 560});
    dialog._titleText = dialog.Panel().Find<DialogPanel>()->Title();
    dialog._contentText = AddLabel(
        dialog.Panel(), Place::Fill(64, DialogHeadHeight + 24, 64, 48), Style::Body, "Dialog.CheckInternet.Message");
    return dialog;
}

void CheckInternetConnectionDialogController::SetText(Phrase title, Phrase content)
{
    ::SetText(*_titleText, std::move(title));
    ::SetText(*_contentText, std::move(content));
}

void CheckInternetConnectionDialogController::OnSetup()
{
    SetText("Dialog.CheckInternet.Title", "Dialog.CheckInternet.Message");
}
