#pragma once

#include "base/enums/Enum.h"
#include "base/events/Event.h"
#include "base/objects/Object.h"

// Avatars of one tier cost the same.
ENUM(ProfileAvatarTier, Anonymous = 0, Tier1 = 1, Tier2 = 2, Tier3 = 3)

// One of the pictures that players wear. The first one is the otter.
struct ProfileAvatar
{
    int Id = 0;
    bool IsAnonymous = true;
    bool IsUnlocked = true;
    ProfileAvatarTier Tier = ProfileAvatarTier::Anonymous;

    bool operator==(const ProfileAvatar& other) const { return Id == other.Id; }
};

// How other players see this one.
struct UserProfile
{
    std::string Name;
    ProfileAvatar Avatar;
};

class IUserProfileProvider
{
public:
    virtual ~IUserProfileProvider() = default;
    virtual const UserProfile& GetUserProfile() = 0;
    // Reads the profile anew, for instance after a restore.
    virtual void Update() = 0;
};

struct AvatarChangedEventArgs
{
    ProfileAvatar Previous;
    ProfileAvatar Current;
};

class IAvatarsService
{
public:
    virtual ~IAvatarsService() = default;

    Event<AvatarChangedEventArgs> AvatarChanged;
};

class UserProfileProvider : public Object, public IUserProfileProvider
{
public:
    const UserProfile& GetUserProfile() override { return _profile; }
    void Update() override {}

private:
    UserProfile _profile;
};

class AvatarsService : public Object, public IAvatarsService
{
};
