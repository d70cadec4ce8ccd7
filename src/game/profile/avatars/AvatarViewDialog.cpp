#include "game/profile/avatars/AvatarViewDialog.h"

#include "game/profile/AvatarView.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/PressLook.h"

AvatarViewDialog& AvatarViewDialog::Build(Node& parent)
{
    Node& node = parent.AddNode("AvatarViewDialog", Place::Center(Size));
    auto& view = node.Add<AvatarViewDialog>();
    view._avatarView = AvatarView::BuildWithStates(node, Place::Center(Size));
    view._buttons.Add(node.Add<Button>());
    node.Add<PressLook>(view._avatarView->GetNode());
    node.Add<ButtonAudioController>(AudioName::ButtonCommon);
    return view;
}

void AvatarViewDialog::UpdateState(const ProfileAvatar& avatar)
{
    _profileAvatar = avatar;
    GetNode().SetName("Avatar" + std::to_string(avatar.Id));
    _avatarView->UpdateView(avatar);
    // Or what was just bought would be paid again.
    if (_command)
        _buttons.Setup(_command, avatar);
}

void AvatarViewDialog::SetClickCommand(std::shared_ptr<ICommand> command)
{
    _command = std::move(command);
    _buttons.Setup(_command, _profileAvatar);
}

void AvatarViewDialog::OnReset()
{
    _command.reset();
    _avatarView->ResetView();
    _buttons.OnReset();
}
