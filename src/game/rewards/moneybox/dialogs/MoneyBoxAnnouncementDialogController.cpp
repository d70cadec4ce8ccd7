#include "game/rewards/moneybox/dialogs/MoneyBoxAnnouncementDialogController.h"

#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/rewards/moneybox/MoneyBoxPigView.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/Explanation.h"

MoneyBoxAnnouncementDialogController& MoneyBoxAnnouncementDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<MoneyBoxAnnouncementDialogController>(parent, {.Title = "Dialog.MoneyBox.Title", .Height = 1128});
    Node& panel = dialog.Panel();
    AddImage(panel, Place::Top({640, 640}, 128), "glyphs/glow", Colors::Glow);
    dialog._pigView = MoneyBoxPigView::Build(panel, Place::Top({480, 480}, 168));
    dialog._announcementText = AddParagraph(panel, Place::Top({808, 216}, 672));

    AddOkButton(dialog);
    return dialog;
}

void MoneyBoxAnnouncementDialogController::OnSetup()
{
    const MoneyBoxInfo& info = _controller->Info();
    _pigView->Setup(info.Config.Id, true, true);
    SetText(
        *_announcementText,
        info.TimerController ? "Dialog.MoneyBox.Announcement.Message" : "Dialog.MoneyBox.Announcement.Message.NoTimer");
}
