#pragma once

#include "game/profile/ProfileRemoteConfig.h"

#include <vector>

class IGendersSource
{
public:
    virtual ~IGendersSource() = default;
    // What the player can choose.
    virtual std::vector<GenderType> GetGenders() const = 0;
};

class GendersSourceRemoteConfig : public Object, public IGendersSource
{
public:
    explicit GendersSourceRemoteConfig(ProfileRemoteConfig& config) : _config(config) {}

    std::vector<GenderType> GetGenders() const override
    {
        std::vector<GenderType> genders = EnumValues<GenderType>();
        std::erase(genders, GenderType::Unset);
        if (!_config.GetConfigData().HasOtherGender)
            std::erase(genders, GenderType::Other);
        return genders;
    }

private:
    ProfileRemoteConfig& _config;
};
