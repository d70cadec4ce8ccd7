#pragma once

#include "base/objects/Object.h"
#include "game/profile/UserProfile.h"
#include "kit/look/Colors.h"

#include <vector>

struct ProfileAvatarConfigData
{
    int Id = 0;
    ProfileAvatarTier Tier = ProfileAvatarTier::Anonymous;
    std::string AvatarSprite;
    // Behind the picture. Ours bring their own ground, so it only shows through a locked one.
    Color BackgroundColor = Colors::Foam;
    // Around the picture, in an icon of AvatarIconView's base size.
    float Left = 0;
    float Top = 0;
    float Right = 0;
    float Bottom = 0;
};

// All portraits, in the order in which they are offered. Saves rest on their ids.
class ProfileAvatarsConfig : public Object
{
public:
    ProfileAvatarsConfig();

    // As a new player has them: only the free ones are unlocked.
    std::vector<ProfileAvatar> GetAsAvatars() const;
    bool Contains(int avatarId) const;
    // An unknown id, as other players and newer versions may bring it, is the first portrait.
    const ProfileAvatarConfigData& GetAvatarData(int avatarId) const;

private:
    std::vector<ProfileAvatarConfigData> _avatars;
};
