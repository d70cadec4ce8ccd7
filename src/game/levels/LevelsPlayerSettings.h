#pragma once

#include "kit/player/Saved.h"

// Whether the current main level was opened before, and the date of the latest level data.
class LevelsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<bool, SaveFormat::ExactFlag> IsLevelOpened{this, PerLocale{"_isLevelOpened"}};

    Saved<std::string> LastCommonLevelsDatabaseUrlId{this, "_LastCommonLevelsDatabaseUrlId", "2000-01-01"};
    Saved<std::string> LastCrosswordLevelsDatabaseUrlId{this, "_LastCrosswordLevelsDatabaseUrlId", "2000-01-01"};
};
