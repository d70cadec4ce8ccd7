#include "game/connection/CheckInternetConnectionDialogController.h"

#include "kit/dialogs/AddDialog.h"
#include "kit/sound/AudioName.h"
#include "kit/widgets/panels/Emblem.h"

CheckInternetConnectionDialogController& CheckInternetConnectionDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<CheckInternetConnectionDialogController>(
        parent, {.Title = "Dialog.CheckInternet.Title", .Height = 624});
    dialog.SetSounds(AudioName::DialogNegative, AudioName::DialogOut);
    dialog._titleText = dialog.Panel().Find<DialogPanel>()->Title();
    AddEmblem(dialog.Panel(), 200, 200, "icons/offline");
    dialog._contentText = AddParagraph(
        dialog.Panel(), Place::TopRow(168, DialogHeadHeight + 240, 64, 64), "Dialog.CheckInternet.Message");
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
