#pragma once

#include "base/events/Event.h"
#include "game/profile/UserProfile.h"

#include <optional>

class GlobalEventManager;
class LocalizationUtils;
class ProfilePlayerSettings;
class Random;

class IUserProfileProvider
{
public:
    virtual ~IUserProfileProvider() = default;

    // Raised when the player or a restore has changed the profile.
    Event<UserProfile> OnProfileChangedEvent;

    // It always has a name: the first call makes one up.
    virtual const UserProfile& GetUserProfile() = 0;
    virtual void SaveUserProfile(const UserProfile& profile) = 0;
    // Reloads the saved profile.
    virtual void Update() = 0;
};

// The player's profile for all screens.
class UserProfileProvider : public Object, public IUserProfileProvider
{
public:
    UserProfileProvider(
        ProfilePlayerSettings& settings, const LocalizationUtils& texts, const Random& random,
        GlobalEventManager& events);

    const UserProfile& GetUserProfile() override;
    void SaveUserProfile(const UserProfile& profile) override;
    void Update() override { _userProfile = GetLocal(); }

private:
    UserProfile GetLocal() const;
    void SaveLocal(const UserProfile& profile);
    std::string GenerateAnonymousPlayerName(const std::string& prefix, int digits) const;
    void OnPlayerSettingsRestored();

    ProfilePlayerSettings& _settings;
    const LocalizationUtils& _texts;
    const Random& _random;
    std::optional<UserProfile> _userProfile;
};
