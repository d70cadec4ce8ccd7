#pragma once

#include "kit/player/Saved.h"

// When and for how long the game has been played.
class SessionPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The last day of play, by the calendar that the player had then and by that of UTC.
    Saved<DateTime> LastSessionDate{this, "_LastSessionDate"};
    Saved<DateTime> LastSessionDateUtc{this, "_LastSessionDateUtc"};
    Saved<int> TodayStartSessionCount{this, "_TodayStartSessionCount", -1};
    Saved<int> TodayCompleteLevels{this, "_TodayCompleteLevels"};
    Saved<int> LaunchDaysCount{this, "_LaunchDaysCount"};
    // In seconds.
    Saved<float> TotalPlayingTime{this, "_TotalPlayingTime"};
};
