#pragma once

#include "kit/player/Saved.h"

// When and for how long the game has been played.
class SessionPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The last day on which the game was played, in the player's local time and in UTC.
    Saved<DateTime> LastSessionDate{this, "_LastSessionDate"};
    Saved<DateTime> LastSessionDateUtc{this, "_LastSessionDateUtc"};
    Saved<int> TodayStartSessionCount{this, "_TodayStartSessionCount", -1};
    Saved<int> TodayCompleteLevels{this, "_TodayCompleteLevels"};
    Saved<int> LaunchDaysCount{this, "_LaunchDaysCount"};
    // In seconds.
    Saved<float> TotalPlayingTime{this, "_TotalPlayingTime"};
};
