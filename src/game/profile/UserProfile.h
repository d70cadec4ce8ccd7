#pragma once

#include "base/enums/Enum.h"
#include "base/json/EnumByName.h"

#include <string>

ENUM(GenderType, Unset = 0, Male = 1, Female = 2, Other = 3)
// Avatars of one tier cost the same; the anonymous ones are free.
ENUM(ProfileAvatarTier, Anonymous = 0, Tier1 = 1, Tier2 = 2, Tier3 = 3)

// A portrait that players can choose. Portraits with the same id are equal.
struct ProfileAvatar
{
    int Id = 0;
    bool IsAnonymous = true;
    bool IsUnlocked = true;
    ProfileAvatarTier Tier = ProfileAvatarTier::Anonymous;
    // In coins. Like IsCurrent it is never stored.
    int Cost = 0;
    // True for the portrait that the player uses.
    bool IsCurrent = false;

    // The otter, for players who have not chosen a portrait or whose portrait is missing.
    static ProfileAvatar UnsetAnonymous() { return {}; }

    void OnBought() { IsUnlocked = IsCurrent = true; }
    void OnChanged() { IsCurrent = false; }
    void SetCost(int cost) { Cost = cost; }

    bool operator==(const ProfileAvatar& other) const { return Id == other.Id; }

    void Fields(Archive& a)
    {
        a("Id", Id);
        a("IsAnonymous", IsAnonymous);
        a("Tier", Tier);
        a("IsUnlocked", IsUnlocked);
    }
};

// How a player appears to others.
struct UserProfile
{
    std::string Name;
    GenderType Gender = GenderType::Unset;
    ProfileAvatar Avatar;
    // Only set by old saves. The profile of such a player shows ProfileSaveButton.
    bool IsAnonymous = false;

    static UserProfile Guest() { return {}; }
    bool IsNoName() const { return Name.empty(); }

    bool operator==(const UserProfile& other) const
    {
        return Name == other.Name && Gender == other.Gender && Avatar == other.Avatar;
    }

    void Fields(Archive& a)
    {
        a("Name", Name);
        EnumByName(a, "Gender", Gender);
        a("ProfileAvatar", Avatar);
        a("IsAnonymous", IsAnonymous);
    }
};
