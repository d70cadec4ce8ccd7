#pragma once

#include "game/profile/UserProfile.h"

// A part of the profile's form.
class IProfileViewElement
{
public:
    virtual ~IProfileViewElement() = default;
    virtual void OnSetup(const UserProfile& userProfile) = 0;
    virtual void OnReset() = 0;
};
