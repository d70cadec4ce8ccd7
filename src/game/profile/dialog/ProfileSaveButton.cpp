#include "game/profile/dialog/ProfileSaveButton.h"

#include "game/account/save/FirestoreSyncDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/controls/Buttons.h"
#include "services/device/InternetConnectionInfoService.h"

ProfileSaveButton& ProfileSaveButton::Build(Node& parent, const Place& place)
{
    Button& button = AddIconButton(parent, place, "icons/save", Colors::White, 76);
    button.GetNode().SetName("ProfileSaveButton");
    auto& save = button.GetNode().Add<ProfileSaveButton>();
    button.OnClick.Add(&save, &ProfileSaveButton::SaveProgress);
    return save;
}

void ProfileSaveButton::SaveProgress()
{
    if (_connection->IsConnected())
        _dialogsManager->ShowDialog<FirestoreSyncDialogController>();
    else
        _dialogsManager->ShowNotification(
            DialogNotificationScreen::HeaderOutScreen, NotificationDialogType::NoInternetConnection);
}
