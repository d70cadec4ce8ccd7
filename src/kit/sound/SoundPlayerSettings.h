#pragma once

#include "kit/player/Saved.h"

// What the player does not want to hear.
class SoundPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<bool> IsSoundMuted{this, "_IsSoundMuted"};
    Saved<bool> IsMusicMuted{this, "_IsMusicMuted"};
};
