#include "game/profile/ProfilePlayerSettings.h"

ProfileSnapshot ProfilePlayerSettings::GetSnapshot() const
{
    const UserProfile profile = GetUserProfile();
    return {profile.Name, profile.Gender, AvatarSettings::Of(profile.Avatar), GetAvatarSettings()};
}

void ProfilePlayerSettings::SetSnapshot(const ProfileSnapshot& snapshot)
{
    IsProfileDialogShown = true;
    SetUserProfile(
        {snapshot.Name, snapshot.Gender, snapshot.Avatar ? snapshot.Avatar->ToAvatar() : GetUserProfile().Avatar});
    SetAvatarSettings(snapshot.AvatarSettingsList);
}
