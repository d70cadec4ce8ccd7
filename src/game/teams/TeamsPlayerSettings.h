#pragma once

#include "cloud/CloudTime.h"
#include "game/teams/TeamPendingAction.h"
#include "kit/player/Saved.h"
#include "kit/time/MyDtTime.h"

// The section "Team" of the cloud save.
struct TeamSnapshot
{
    std::string TeamID;
    std::string LeavedTeamID;
    CloudTime LastLeaveTime;

    void Fields(Archive& a)
    {
        a("TeamID", TeamID);
        a("LeavedTeamID", LeavedTeamID);
        a("LastLeaveTime", LastLeaveTime);
    }
};

// The player's team, and the one they left last.
class TeamsPlayerSettings : public BasePlayerSettings
{
public:
    TeamsPlayerSettings(Preferences& preferences, const MyDtTime& time) : BasePlayerSettings(preferences), _time(time)
    {
    }

    // Empty if the player has no team.
    Saved<std::string> TeamName{this, PerServer{"_TeamName"}};
    Saved<std::string> LeavedTeamName{this, PerServer{"_LeavedTeamName"}};
    // In UTC.
    Saved<DateTime> LastLeaveTime{this, PerServer{"_TeamLastLeaveTime"}};
    Saved<int> TeammatesKickToday{this, "_TeammatesKickToday"};
    Saved<bool, SaveFormat::ExactFlag> IsTeamsTutorialDialogShown{this, "_IsTeamsTutorialDialogShown"};
    Saved<bool, SaveFormat::ExactFlag> NeedToShowKickWarningDialog{this, PerServer{"_TeamNeedToShowKickWarningDialog"}};
    Saved<TeamPendingAction> PendingAction{this, PerServer{"_TeamPendingAction"}};

    // The team that the player left last is not offered to them for a day.
    bool CanTeamBeShown(const std::string& teamName) const
    {
        return _time.Since(LastLeaveTime) > TimeSpan::FromDays(1) || teamName != LeavedTeamName.Get();
    }

    TeamSnapshot GetSnapshot() const { return {TeamName, LeavedTeamName, LastLeaveTime.Get()}; }
    void SetSnapshot(const TeamSnapshot& snapshot)
    {
        TeamName = snapshot.TeamID;
        LeavedTeamName = snapshot.LeavedTeamID;
        LastLeaveTime = snapshot.LastLeaveTime.Utc;
    }

private:
    const MyDtTime& _time;
};
