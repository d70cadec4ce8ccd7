#include "game/profile/avatars/AvatarViewDialog.h"

#include "game/profile/AvatarView.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/PressLook.h"

AvatarViewDialog& AvatarViewDialog::Build(Node& parent)
{
    Node& node = parent.AddNode("AvatarViewDialog", Place::Center(Size));
    auto& view = node.Add<AvatarViewDialog>();
    view._avatarView = AvatarView::BuildWithStates(node, Place::Center(Size));
    // Passes a copy, because the tap changes _profileAvatar.
    node.Add<Button>().OnClick.Add(
        &view, [](AvatarViewDialog& self) { self.OnClick(ProfileAvatar(self._profileAvatar)); });
    node.Add<PressLook>(view._avatarView->GetNode());
    node.Add<ButtonAudioController>(AudioName::ButtonCommon);
    return view;
}

void AvatarViewDialog::UpdateState(const ProfileAvatar& avatar)
{
    _profileAvatar = avatar;
    GetNode().SetName("Avatar" + std::to_string(avatar.Id));
    _avatarView->UpdateView(avatar);
}

void AvatarViewDialog::OnReset()
{
    OnClick.Clear();
    _avatarView->ResetView();
}
