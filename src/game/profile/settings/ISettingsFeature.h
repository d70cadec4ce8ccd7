#pragma once

#include "base/enums/Enum.h"

// The rows and buttons that features add to the settings.
ENUM(SettingsFeatureType, SaveProgress, RestoreProgress, Privacy, Mail, Exit, DeleteAccount, CheatPanel)

// A feature binds one for each row or button that it has in the settings.
class ISettingsFeature
{
public:
    virtual ~ISettingsFeature() = default;
    virtual SettingsFeatureType Type() const = 0;
    // Asked whenever the settings open or change.
    virtual bool IsAvailable() const = 0;
    // Called when the player taps the row or button.
    virtual void Open() = 0;
};
