#pragma once

#include "game/profile/UserProfile.h"
#include "kit/config/documents/JsonConfig.h"

struct ProfileConfig
{
    bool HasOtherGender = false;
    // By the names of the tiers.
    OrderedMap<std::string, int> AvatarCosts;

    // In coins. A tier that the document forgets is an error.
    int GetAvatarCost(ProfileAvatarTier avatarTier) const;
    static std::string MapToString(ProfileAvatarTier avatarTier);
    void Check() const;

    void Fields(Archive& a)
    {
        a("has_other_gender", HasOtherGender);
        a("avatar_costs", AvatarCosts);
    }
};

class ProfileRemoteConfig : public JsonConfig<ProfileConfig>
{
public:
    ProfileRemoteConfig() : JsonConfig("profile_config") {}
};
