#pragma once

#include "game/profile/UserProfile.h"
#include "kit/config/documents/JsonConfig.h"

struct ProfileConfig
{
    bool HasOtherGender = false;
    // In coins, by the tier's name, such as "tier_1".
    OrderedMap<std::string, int> AvatarCosts;

    // In coins. Throws if the document has no price for the tier.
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
