#pragma once

#include "base/enums/Enum.h"

// What the settings lead to beside sound and language.
ENUM(SettingsFeatureType, SaveProgress, RestoreProgress, Privacy, Mail, Exit, DeleteAccount, CheatPanel)

// A feature binds one for each row or button that it has in the settings.
class ISettingsFeature
{
public:
    virtual ~ISettingsFeature() = default;
    virtual SettingsFeatureType Type() const = 0;
    // Asked whenever the settings open or change.
    virtual bool IsAvailable() const = 0;
    // The player has tapped on it.
    virtual void Open() = 0;
};
