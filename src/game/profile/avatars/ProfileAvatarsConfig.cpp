#include "game/profile/avatars/ProfileAvatarsConfig.h"

ProfileAvatarsConfig::ProfileAvatarsConfig()
{
    using enum ProfileAvatarTier;
    _avatars = {
        {0, Anonymous, "creatures/avatar-otter"},   {8, Anonymous, "creatures/avatar-seal"},
        {6, Anonymous, "creatures/avatar-penguin"}, {7, Anonymous, "creatures/avatar-puffin"},
        {9, Anonymous, "creatures/avatar-turtle"},  {4, Anonymous, "creatures/avatar-octopus"},
        {3, Anonymous, "creatures/avatar-cat"},     {2, Anonymous, "creatures/avatar-bear"},
        {10, Tier1, "creatures/avatar-walrus"},     {5, Tier1, "creatures/avatar-parrot"},
        {1, Tier2, "creatures/avatar-axolotl"},     {11, Tier3, "creatures/avatar-whale"},
    };
}

std::vector<ProfileAvatar> ProfileAvatarsConfig::GetAsAvatars() const
{
    std::vector<ProfileAvatar> avatars;
    for (const ProfileAvatarConfigData& entry : _avatars)
    {
        const bool isFree = entry.Tier == ProfileAvatarTier::Anonymous;
        avatars.push_back({entry.Id, isFree, isFree, entry.Tier});
    }
    return avatars;
}

bool ProfileAvatarsConfig::Contains(int avatarId) const
{
    return GetAvatarData(avatarId).Id == avatarId;
}

const ProfileAvatarConfigData& ProfileAvatarsConfig::GetAvatarData(int avatarId) const
{
    for (const ProfileAvatarConfigData& entry : _avatars)
        if (entry.Id == avatarId)
            return entry;
    return _avatars.front();
}
