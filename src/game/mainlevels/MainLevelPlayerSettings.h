#pragma once

#include "kit/player/Saved.h"

// What is kept of the running main level, and of the end of the packs.
class MainLevelPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // In seconds.
    Saved<int> PlayingLevelTime{this, PerLocale{"_PlayingLevelTime"}};
    Saved<bool> IsInfinityLevelsInfoDialogShown{this, "_IsInfinityLevelsInfoDialogShown"};
};
