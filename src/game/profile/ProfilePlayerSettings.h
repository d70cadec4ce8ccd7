#pragma once

#include "game/profile/ProfileSnapshot.h"
#include "kit/player/Saved.h"

// The saved profile, and which portraits the player owns.
class ProfilePlayerSettings : public BasePlayerSettings
{
public:
    static constexpr const char* UserProfileKeyPropertyName = "_Profile_UserProfile";
    static constexpr const char* ProfileAllAvatarsPropertyName = "_Profile_Avatars";
    static constexpr const char* IsProfileDialogShownPropertyName = "_ProfileDialogIsShown";

    explicit ProfilePlayerSettings(Preferences& preferences) : BasePlayerSettings(preferences) {}

    // False until the profile is opened for the first time. Its name field is then empty, so that the player replaces
    // the generated name.
    Saved<bool, SaveFormat::ExactFlag> IsProfileDialogShown{this, IsProfileDialogShownPropertyName};

    UserProfile GetUserProfile() const { return _profile; }
    void SetUserProfile(const UserProfile& profile) { _profile = profile; }
    // Empty until the player has changed the portrait once.
    std::vector<ProfileAvatar> GetAvatarSettings() const { return _avatars; }
    void SetAvatarSettings(const std::vector<ProfileAvatar>& avatars) { _avatars = avatars; }

    // The name is empty until somebody has asked IUserProfileProvider for the profile.
    ProfileSnapshot GetSnapshot() const;
    // Services that hold a copy reload it at OnPlayerSettingsRestored.
    void SetSnapshot(const ProfileSnapshot& snapshot);
    std::string StoreState() const { return _preferences.GetString(UserProfileKeyPropertyName); }

private:
    Saved<UserProfile> _profile{this, UserProfileKeyPropertyName};
    Saved<std::vector<ProfileAvatar>> _avatars{this, ProfileAllAvatarsPropertyName};
};
