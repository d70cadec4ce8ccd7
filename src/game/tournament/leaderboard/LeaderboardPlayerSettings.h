#pragma once

#include "kit/player/Saved.h"

// What the player has seen of the leaderboard on this device.
class LeaderboardPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<bool> IsLeaderboardTutorialShown{this, "_IsLeaderboardTutorialShown"};
    Saved<bool> IsLeaderboardDialogShown{this, "_IsLeaderboardDialogShown"};
    // The time from which the cloud save may be offered again.
    Saved<DateTime> NextLeaderboardSyncDialogTime{this, "_NextLeaderboardSyncDialogTime"};
};
