#include "game/profile/dialog/ProfilePanelController.h"

#include "game/account/SyncController.h"
#include "game/profile/dialog/AvatarControl.h"
#include "game/profile/dialog/GenderDropdown.h"
#include "game/profile/dialog/ProfileNameTextInput.h"
#include "game/profile/dialog/ProfileSaveButton.h"
#include "kit/application/GlobalEventManager.h"

ProfilePanelController& ProfilePanelController::Build(Node& dialogPanel)
{
    Node& node = dialogPanel.AddNode("ProfilePanel");
    auto& panel = node.Add<ProfilePanelController>();
    panel._avatar = AvatarControl::Build(node, Place::Box(44, 208, 208, 208));
    panel._textInput = ProfileNameTextInput::Build(node, Place::Box(288, 200, 608, 104));
    ProfileSaveButton& save = ProfileSaveButton::Build(node, Place::TopLeft({104, 104}, 24, 20));
    panel._genderDropdown = GenderDropdown::Build(node, Place::Box(288, 320, 608, 104));
    panel._profileViewElements = {&*panel._textInput, &*panel._genderDropdown, &*panel._avatar, &save};
    return panel;
}

void ProfilePanelController::Construct(GlobalEventManager& events)
{
    _profileUserEditor = std::make_unique<ProfileUserEditor>(*_userProfileProvider);
    events.OnPlayerSettingsRestored.Add(this, &ProfilePanelController::OnPlayerSettingsRestored);
}

void ProfilePanelController::OnSetup()
{
    _isProfileChanged = false;
    UpdatePlayerSettings();
}

void ProfilePanelController::OnReset()
{
    for (const auto& element : _profileViewElements)
        element->OnReset();
    _profileUserEditor->Reset();
}

void ProfilePanelController::OnClose()
{
    if (_isProfileChanged)
        _sync->SetFirestoreNeedToSave();
}

void ProfilePanelController::UpdatePlayerSettings()
{
    const UserProfile profile = _userProfileProvider->GetUserProfile();
    for (const auto& element : _profileViewElements)
        element->OnSetup(profile);
    SetupEditing(profile);
}

void ProfilePanelController::SetupEditing(const UserProfile& profile)
{
    _profileUserEditor->Setup(*_textInput, *_genderDropdown, *_avatar).SetupEditing(profile);
    _textInput->OnValueChanged.Add(this, &ProfilePanelController::OnProfileChanged);
    _genderDropdown->OnValueChanged.Add(this, &ProfilePanelController::OnProfileChanged);
    _avatar->OnValueChanged.Add(this, &ProfilePanelController::OnProfileChanged);
}

// The profile provider has already reloaded the restored profile.
void ProfilePanelController::OnPlayerSettingsRestored()
{
    if (!IsEnabled())
        return;
    OnReset();
    UpdatePlayerSettings();
}
