#pragma once

#include "base/events/Event.h"
#include "game/profile/UserProfile.h"

#include <optional>
#include <vector>

class GlobalEventManager;
class ProfileAvatarsConfig;
class ProfilePlayerSettings;
class ProfileRemoteConfig;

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

    // All portraits with their locks and prices; exactly one is current. The list is kept until a restore, so only the
    // first call reads userProfile.
    virtual const std::vector<ProfileAvatar>& GetAvatars(const UserProfile& userProfile) = 0;
    // Unlocks the portrait and makes it the current one. It neither charges coins nor saves the profile; the screens do
    // that.
    virtual void ChangeAvatar(const ProfileAvatar& profileAvatar) = 0;
};

class IAvatarsRepository
{
public:
    virtual ~IAvatarsRepository() = default;
    virtual std::vector<ProfileAvatar> AllAvatars() const = 0;
    virtual void SaveAvatars(const std::vector<ProfileAvatar>& avatars) = 0;
};

class IAvatarsCostService
{
public:
    virtual ~IAvatarsCostService() = default;
    // In coins.
    virtual int GetCost(const ProfileAvatar& avatar) const = 0;
};

// The saved list of portraits. Holds no copy, which would be outdated after a restore.
class AvatarsRepository : public Object, public IAvatarsRepository
{
public:
    explicit AvatarsRepository(ProfilePlayerSettings& settings) : _settings(settings) {}

    std::vector<ProfileAvatar> AllAvatars() const override;
    void SaveAvatars(const std::vector<ProfileAvatar>& avatars) override;

private:
    ProfilePlayerSettings& _settings;
};

class AvatarsCostServiceRemoteConfig : public Object, public IAvatarsCostService
{
public:
    explicit AvatarsCostServiceRemoteConfig(ProfileRemoteConfig& config) : _config(config) {}

    int GetCost(const ProfileAvatar& avatar) const override;

private:
    ProfileRemoteConfig& _config;
};

// Which portraits the player owns and which one is in use.
class AvatarsService : public Object, public IAvatarsService
{
public:
    AvatarsService(
        const ProfileAvatarsConfig& catalog, IAvatarsRepository& repository, const IAvatarsCostService& costs,
        GlobalEventManager& events);

    const std::vector<ProfileAvatar>& GetAvatars(const UserProfile& userProfile) override;
    void ChangeAvatar(const ProfileAvatar& profileAvatar) override;

private:
    const ProfileAvatarsConfig& _catalog;
    IAvatarsRepository& _repository;
    const IAvatarsCostService& _costs;
    std::vector<ProfileAvatar> _profileAvatars;
};
