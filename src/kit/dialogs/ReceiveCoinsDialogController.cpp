#include "kit/dialogs/ReceiveCoinsDialogController.h"

#include "kit/dialogs/AddDialog.h"

ReceiveCoinsDialogController& ReceiveCoinsDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<ReceiveCoinsDialogController>(parent, {.Height = 560});
    dialog._messageText = AddParagraph(dialog.Panel(), Place::Fill(80, 200, 80, 80));
    return dialog;
}

void ReceiveCoinsDialogController::SetupDialog(int coinsCount)
{
    SetText(*_messageText, {"Dialog.ReceiveCoins.Message", coinsCount});
}
