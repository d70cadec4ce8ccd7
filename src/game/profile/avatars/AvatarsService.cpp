#include "game/profile/avatars/AvatarsService.h"

#include "game/profile/avatars/ProfileAvatarsConfig.h"
#include "game/profile/ProfilePlayerSettings.h"
#include "game/profile/ProfileRemoteConfig.h"
#include "kit/application/GlobalEventManager.h"

#include <algorithm>

std::vector<ProfileAvatar> AvatarsRepository::AllAvatars() const
{
    return _settings.GetAvatarSettings();
}

void AvatarsRepository::SaveAvatars(const std::vector<ProfileAvatar>& avatars)
{
    _settings.SetAvatarSettings(avatars);
}

int AvatarsCostServiceRemoteConfig::GetCost(const ProfileAvatar& avatar) const
{
    return _config.GetConfigData().GetAvatarCost(avatar.Tier);
}

AvatarsService::AvatarsService(
    const ProfileAvatarsConfig& catalog, IAvatarsRepository& repository, const IAvatarsCostService& costs,
    GlobalEventManager& events)
    : _catalog(catalog),
      _repository(repository),
      _costs(costs)
{
    // Saving the old list would overwrite portraits that were bought on another device.
    events.OnPlayerSettingsRestored.Add(this, [](AvatarsService& self) { self._profileAvatars.clear(); });
}

const std::vector<ProfileAvatar>& AvatarsService::GetAvatars(const UserProfile& userProfile)
{
    if (!_profileAvatars.empty())
        return _profileAvatars;

    // The catalogue says what there is, the saved list what is bought.
    const std::vector<ProfileAvatar> saved = _repository.AllAvatars();
    const int currentId = _catalog.GetAvatarData(userProfile.Avatar.Id).Id;
    std::vector<ProfileAvatar> avatars = _catalog.GetAsAvatars();
    for (ProfileAvatar& avatar : avatars)
    {
        if (const auto known = std::find(saved.begin(), saved.end(), avatar); known != saved.end())
            avatar.IsUnlocked |= known->IsUnlocked;
        if (avatar.Id == currentId)
            avatar.OnBought();
        avatar.SetCost(_costs.GetCost(avatar));
    }
    return _profileAvatars = std::move(avatars);
}

void AvatarsService::ChangeAvatar(const ProfileAvatar& profileAvatar)
{
    const auto chosen = std::find(_profileAvatars.begin(), _profileAvatars.end(), profileAvatar);
    if (chosen == _profileAvatars.end())
        return;
    const auto previous = std::find_if(
        _profileAvatars.begin(), _profileAvatars.end(), [](const ProfileAvatar& avatar) { return avatar.IsCurrent; });
    previous->OnChanged();
    chosen->OnBought();

    // What was bought in a newer version of the game stays bought.
    std::vector<ProfileAvatar> all = _profileAvatars;
    for (const ProfileAvatar& saved : _repository.AllAvatars())
        if (!_catalog.Contains(saved.Id))
            all.push_back(saved);
    _repository.SaveAvatars(all);
    AvatarChanged({*previous, *chosen});
}
