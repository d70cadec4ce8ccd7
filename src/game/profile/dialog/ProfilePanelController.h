#pragma once

#include "engine/nodes/Component.h"
#include "game/profile/dialog/IProfileViewElement.h"
#include "game/profile/dialog/ProfileUserEditor.h"

class AvatarControl;
class GenderDropdown;
class ProfileNameTextInput;
class SyncController;

// The upper part of the profile: portrait, name and gender, each of which the player can change.
class ProfilePanelController : public Component
{
public:
    static ProfilePanelController& Build(Node& dialogPanel);
    void Construct(GlobalEventManager& events);

    void OnSetup();
    void OnReset();
    // Requests one cloud save for all changes that were made while the dialog was open.
    void OnClose();

private:
    void UpdatePlayerSettings();
    void SetupEditing(const UserProfile& profile);
    void OnPlayerSettingsRestored();
    void OnProfileChanged() { _isProfileChanged = true; }

    Service<IUserProfileProvider> _userProfileProvider;
    Service<SyncController> _sync;
    std::unique_ptr<ProfileUserEditor> _profileUserEditor;
    std::vector<Ref<IProfileViewElement>> _profileViewElements;
    Ref<GenderDropdown> _genderDropdown;
    Ref<ProfileNameTextInput> _textInput;
    Ref<AvatarControl> _avatar;
    bool _isProfileChanged = false;
};
