#pragma once

#include "game/profile/UserProfile.h"

#include <vector>

// The portrait that a player uses, as the cloud save keeps it. Other players see it as PublicAvatar.
struct AvatarSettings
{
    int Id = 0;
    bool IsAnonymous = true;
    bool IsUnlocked = true;
    int Tier = 0;

    static AvatarSettings Of(const ProfileAvatar& avatar)
    {
        return {avatar.Id, avatar.IsAnonymous, avatar.IsUnlocked, int(avatar.Tier)};
    }
    ProfileAvatar ToAvatar() const { return {Id, IsAnonymous, IsUnlocked, ProfileAvatarTier(Tier)}; }

    bool operator==(const AvatarSettings&) const = default;

    void Fields(Archive& a)
    {
        a("Id", Id);
        a("IsAnonymous", IsAnonymous);
        a("IsUnlocked", IsUnlocked);
        a("Tier", Tier);
    }
};

// The cloud's list of portraits uses the same format as the device.
using FirestoreProfileAvatar = ProfileAvatar;

// The section "Profile" of the cloud save.
struct ProfileSnapshot
{
    std::string Name;
    GenderType Gender = GenderType::Unset;
    // If missing, a restore keeps the player's current portrait.
    std::optional<AvatarSettings> Avatar;
    std::vector<FirestoreProfileAvatar> AvatarSettingsList;

    void Fields(Archive& a)
    {
        a("Name", Name);
        a("Gender", Gender);
        a("Avatar", Avatar);
        a("AvatarSettingsList", AvatarSettingsList);
    }
};
