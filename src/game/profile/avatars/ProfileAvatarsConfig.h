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
    // Behind the picture. The pictures have a background of their own, so this colour only shows through locked ones,
    // which are translucent.
    Color BackgroundColor = Colors::Foam;
    // Insets of the picture, for an icon of AvatarIconView::BaseSize.
    float Left = 0;
    float Top = 0;
    float Right = 0;
    float Bottom = 0;
};

// All portraits, in the order in which they are offered. Saved games refer to the ids, so these must never change.
class ProfileAvatarsConfig : public Object
{
public:
    ProfileAvatarsConfig();

    // As a new player has them: only the free ones are unlocked.
    std::vector<ProfileAvatar> GetAsAvatars() const;
    bool Contains(int avatarId) const;
    // Returns the first portrait for an unknown id, which may come from another player or a newer version.
    const ProfileAvatarConfigData& GetAvatarData(int avatarId) const;

private:
    std::vector<ProfileAvatarConfigData> _avatars;
};
