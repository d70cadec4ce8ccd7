#include "game/profile/dialog/ProfileSaveButton.h"

#include "game/account/save/FirestoreSyncDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/controls/Buttons.h"
#include "services/device/InternetConnectionInfoService.h"

void SaveProgressCommand::Execute(const std::any&)
{
    if (_connection.IsConnected())
        _dialogsManager.ShowDialog<FirestoreSyncDialogController>();
    else
        _dialogsManager.ShowNotification(
            DialogNotificationScreen::HeaderOutScreen, NotificationDialogType::NoInternetConnection);
}

ProfileSaveButton& ProfileSaveButton::Build(Node& parent, const Place& place)
{
    Node& node = AddIconButton(parent, place, "icons/save", Colors::White, 76).GetNode();
    node.SetName("ProfileSaveButton");
    auto& button = node.Add<ProfileSaveButton>();
    button._saveButton = node.Add<CommandButton>();
    return button;
}

void ProfileSaveButton::Construct(DialogsManager& dialogs, const InternetConnectionInfoService& connection)
{
    _command = std::make_shared<SaveProgressCommand>(dialogs, connection);
}

void ProfileSaveButton::OnSetup(const UserProfile& userProfile)
{
    GetNode().SetActive(userProfile.IsAnonymous);
    _saveButton->Setup(_command);
}
