#pragma once

#include "kit/player/Saved.h"

// Saved data about the current main level and about the end of the packs.
class MainLevelPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // In seconds.
    Saved<int> PlayingLevelTime{this, PerLocale{"_PlayingLevelTime"}};
    Saved<bool> IsInfinityLevelsInfoDialogShown{this, "_IsInfinityLevelsInfoDialogShown"};
};
