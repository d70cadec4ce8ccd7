#include "game/profile/UserProfileProvider.h"

#include "base/random/Random.h"
#include "game/profile/ProfilePlayerSettings.h"
#include "kit/texts/LocalizationUtils.h"

UserProfileProvider::UserProfileProvider(
    ProfilePlayerSettings& settings, const LocalizationUtils& texts, const Random& random, GlobalEventManager& events)
    : _settings(settings),
      _texts(texts),
      _random(random)
{
    events.OnPlayerSettingsRestored.Add(this, &UserProfileProvider::OnPlayerSettingsRestored);
}

const UserProfile& UserProfileProvider::GetUserProfile()
{
    if (!_userProfile)
    {
        _userProfile = GetLocal();
        if (!_userProfile->IsNoName())
            _settings.IsProfileDialogShown = true;
    }
    if (_userProfile->IsNoName())
    {
        _userProfile->Name = GenerateAnonymousPlayerName("Player.Profile.Name.Default", 4);
        SaveLocal(*_userProfile);
    }
    return *_userProfile;
}

void UserProfileProvider::SaveUserProfile(const UserProfile& profile)
{
    _userProfile = profile;
    // Saved before the event, because listeners may read the snapshot.
    SaveLocal(profile);
    OnProfileChangedEvent(profile);
}

UserProfile UserProfileProvider::GetLocal() const
{
    return _settings.GetUserProfile();
}

void UserProfileProvider::SaveLocal(const UserProfile& profile)
{
    _settings.SetUserProfile(profile);
}

std::string UserProfileProvider::GenerateAnonymousPlayerName(const std::string& prefix, int digits) const
{
    // A separate generator, so that the game's other random numbers do not depend on when the name is first needed.
    Random random(_random.GetState()[0]);
    std::string number;
    for (int i = 0; i < digits; ++i)
        number += char('0' + random.Range(0, 10));
    return _texts.LocalizedString(prefix, number);
}

void UserProfileProvider::OnPlayerSettingsRestored()
{
    if (!_userProfile)
        return;
    Update();
    OnProfileChangedEvent(GetUserProfile());
}
