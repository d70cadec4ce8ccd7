#include "game/profile/dialog/AvatarControl.h"

#include "game/profile/avatars/ProfileAvatarsDialogController.h"
#include "game/profile/AvatarView.h"
#include "game/profile/UserProfileProvider.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/PressLook.h"
#include "kit/widgets/Shapes.h"

AvatarControl& AvatarControl::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("PortraitButton", place);
    auto& control = node.Add<AvatarControl>();
    control._avatarView = AvatarView::Build(node, Place::Center(place.SizeDelta));
    Node& pencil = AddImage(node, Place::BottomRight({72, 72}, -4, 0), "panels/round-button").GetNode();
    AddImage(pencil, Place::Center({40, 40}, {0, 2}), "glyphs/pencil", Colors::InkSoft);
    node.Add<Button>().OnClick.Add(&control, &AvatarControl::OpenAvatarsDialog);
    node.Add<PressLook>(node);
    node.Add<ButtonAudioController>(AudioName::ButtonCommon);
    return control;
}

void AvatarControl::OnSetup(const UserProfile& userProfile)
{
    _avatarsService->AvatarChanged.Add(this, &AvatarControl::UpdateAvatar);
    _avatarView->UpdateView(userProfile.Avatar);
}

void AvatarControl::OnReset()
{
    _avatarsService->AvatarChanged.RemoveAll(this);
    OnValueChanged.Clear();
    _avatarView->ResetView();
}

void AvatarControl::OpenAvatarsDialog()
{
    _dialogsManager->ShowDialog<ProfileAvatarsDialogController>().SetupAvatars(
        _avatarsService->GetAvatars(_profiles->GetUserProfile()));
}

void AvatarControl::UpdateAvatar(const AvatarChangedEventArgs& change)
{
    _avatarView->UpdateView(change.Current);
    OnValueChanged(change.Current);
}
