#pragma once

#include "game/profile/avatars/AvatarsService.h"
#include "game/profile/dialog/IProfileViewElement.h"
#include "kit/widgets/forms/CommandButton.h"
#include "kit/widgets/forms/ValidationResult.h"

class AvatarView;
class DialogsManager;

// The parameter is the UserProfile.
class OpenAvatarsDialogCommand : public ICommand
{
public:
    OpenAvatarsDialogCommand(DialogsManager& dialogs, IAvatarsService& avatars)
        : _dialogsManager(dialogs),
          _avatarsService(avatars)
    {
    }

    void Execute(const std::any& parameter) override;

private:
    DialogsManager& _dialogsManager;
    IAvatarsService& _avatarsService;
};

// The player's portrait in the profile. A tap opens the others, and it reports whichever is put on there.
class AvatarControl : public Component, public IProfileViewElement, public IValueSource<ProfileAvatar>
{
public:
    static AvatarControl& Build(Node& parent, const Place& place);

    void OnSetup(const UserProfile& userProfile) override;
    void OnReset() override;

private:
    void UpdateAvatar(const AvatarChangedEventArgs& change);

    Service<IAvatarsService> _avatarsService;
    Service<DialogsManager> _dialogsManager;
    Ref<AvatarView> _avatarView;
    CommandButtons _commandButtons;
};
