#include "game/profile/ProfileRemoteConfig.h"

#include "base/errors/Errors.h"

int ProfileConfig::GetAvatarCost(ProfileAvatarTier avatarTier) const
{
    return avatarTier == ProfileAvatarTier::Anonymous ? 0 : AvatarCosts.At(MapToString(avatarTier));
}

std::string ProfileConfig::MapToString(ProfileAvatarTier avatarTier)
{
    switch (avatarTier)
    {
    case ProfileAvatarTier::Tier1:
        return "tier_1";
    case ProfileAvatarTier::Tier2:
        return "tier_2";
    case ProfileAvatarTier::Tier3:
        return "tier_3";
    default:
        throw RangeError("avatarTier");
    }
}

void ProfileConfig::Check() const
{
    for (const ProfileAvatarTier tier : EnumValues<ProfileAvatarTier>())
        RefuseIf(GetAvatarCost(tier) < 0, "a portrait costs less than 0");
}
