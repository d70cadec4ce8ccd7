#include "game/profile/avatars/AvatarViewDialogStates.h"

#include "kit/widgets/panels/Chips.h"

bool AvatarViewDialogState::Enter(const ProfileAvatar& avatar, const ProfileAvatarConfigData& entry)
{
    if (!CanEnter(avatar))
        return false;
    EnterState(avatar, entry);
    return true;
}

AvatarViewDialogStateCurrent& AvatarViewDialogStateCurrent::Build(Node& frame)
{
    Node& node = frame.AddNode("Current");
    AddImage(node, Place::Fill(-12, -12, -12, -12), "panels/avatar-select");
    AddImage(node, Place::BottomRight({52, 52}, 4, 8), "map/node-done");
    node.SetActive(false);
    return node.Add<AvatarViewDialogStateCurrent>();
}

AvatarViewDialogStateLocked& AvatarViewDialogStateLocked::Build(Node& frame, AvatarIconView& icon)
{
    Node& node = frame.AddNode("Locked");
    auto& state = node.Add<AvatarViewDialogStateLocked>();
    state._icon = icon;
    AddImage(node, Place::TopRight({54, 54}, 4, 4), "map/lock-mark");
    state._cost = AddChip(node, Place::Center({}, {0, -frame.Size().Y / 2 + 4}), ChipKind::White, "", "icons/coin");
    node.SetActive(false);
    return state;
}

void AvatarViewDialogStateLocked::EnterState(const ProfileAvatar& avatar, const ProfileAvatarConfigData& entry)
{
    GetNode().SetActive(true);
    _icon->BackgroundImage().SetColor(GetColor(entry.BackgroundColor));
    _icon->AvatarImage().SetAlpha(0.55f);
    _cost->SetText(std::to_string(avatar.Cost));
}

void AvatarViewDialogStateLocked::ExitState()
{
    GetNode().SetActive(false);
    _icon->AvatarImage().SetAlpha(1);
}

AvatarViewDialogStates& AvatarViewDialogStates::AddTo(Node& frame, AvatarIconView& icon)
{
    auto& states = frame.Add<AvatarViewDialogStates>();
    states._states.emplace_back(AvatarViewDialogStateCurrent::Build(frame));
    states._states.emplace_back(AvatarViewDialogStateLocked::Build(frame, icon));
    return states;
}

void AvatarViewDialogStates::UpdateState(const ProfileAvatar& avatar, const ProfileAvatarConfigData& entry)
{
    ResetState();
    EnterNewState(avatar, entry);
}

void AvatarViewDialogStates::ResetState()
{
    if (_currentState)
        _currentState->ExitState();
}

void AvatarViewDialogStates::EnterNewState(const ProfileAvatar& avatar, const ProfileAvatarConfigData& entry)
{
    for (const auto& state : _states)
        if (state->Enter(avatar, entry))
        {
            _currentState = state;
            return;
        }
}
