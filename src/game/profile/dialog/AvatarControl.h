#pragma once

#include "engine/nodes/Component.h"
#include "game/profile/avatars/AvatarsService.h"
#include "game/profile/dialog/IProfileViewElement.h"
#include "kit/widgets/forms/ValidationResult.h"

class AvatarView;
class DialogsManager;
class IUserProfileProvider;

// The player's portrait in the profile. A tap opens the list of portraits, and OnValueChanged reports which one
// the player takes there.
class AvatarControl : public Component, public IProfileViewElement, public IValueSource<ProfileAvatar>
{
public:
    static AvatarControl& Build(Node& parent, const Place& place);

    void OnSetup(const UserProfile& userProfile) override;
    void OnReset() override;

private:
    void OpenAvatarsDialog();
    void UpdateAvatar(const AvatarChangedEventArgs& change);

    Service<IAvatarsService> _avatarsService;
    Service<DialogsManager> _dialogsManager;
    Service<IUserProfileProvider> _profiles;
    Ref<AvatarView> _avatarView;
};
