#pragma once

#include "game/profile/UserProfile.h"
#include "kit/widgets/forms/CommandButton.h"
#include "kit/widgets/pools/UIElementsPool.h"

class AvatarView;

// A portrait that can be chosen.
class AvatarViewDialog : public PoolableUIElement
{
public:
    static constexpr Vec2 Size{192, 192};
    static AvatarViewDialog& Build(Node& parent);

    int AvatarId() const { return _profileAvatar.Id; }
    void UpdateState(const ProfileAvatar& avatar);
    // A tap runs it with the portrait as it is shown then.
    void SetClickCommand(std::shared_ptr<ICommand> command);

    void OnReset() override;

private:
    Ref<AvatarView> _avatarView;
    CommandButtons _buttons;
    std::shared_ptr<ICommand> _command;
    ProfileAvatar _profileAvatar;
};
