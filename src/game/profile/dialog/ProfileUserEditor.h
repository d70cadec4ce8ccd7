#pragma once

#include "game/profile/UserProfileProvider.h"
#include "kit/widgets/forms/ValidationResult.h"

// Writes every value that the form accepts into the profile, and saves it at once.
class ProfileUserEditor : public Object
{
public:
    explicit ProfileUserEditor(IUserProfileProvider& profiles) : _userProfileProvider(profiles) {}

    // Resetting the controls removes the listeners added here.
    ProfileUserEditor& Setup(
        IValueSource<std::string>& nameSource, IValueSource<GenderType>& genderSource,
        IValueSource<ProfileAvatar>& profileAvatarSource)
    {
        BindField(nameSource, &UserProfile::Name);
        BindField(genderSource, &UserProfile::Gender);
        BindField(profileAvatarSource, &UserProfile::Avatar);
        return *this;
    }
    void SetupEditing(const UserProfile& profile) { _editingProfile = profile; }
    void Reset() { _editingProfile.reset(); }
    void Save() { _userProfileProvider.SaveUserProfile(_editingProfile.value()); }

private:
    template <class T>
    void BindField(IValueSource<T>& source, T UserProfile::* field)
    {
        source.OnValueChanged.Add(
            this,
            [field](ProfileUserEditor& self, const T& value)
            {
                self._editingProfile.value().*field = value;
                self.Save();
            });
    }

    IUserProfileProvider& _userProfileProvider;
    std::optional<UserProfile> _editingProfile;
};
