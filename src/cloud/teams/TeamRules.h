#pragma once

#include "base/dates/DateTime.h"
#include "cloud/teams/TeamRecords.h"

namespace Cloud
{
class Transaction;

// What the server needs of "teams_config". 0 or less means no limit and no clean-up.
struct TeamLimits
{
    int MaxMembers = 0;
    int ChatMessages = 0;
    float HelpRequestLifetimeHours = 0;

    void Fields(Archive& a);
};

// The published ones, else the packaged ones.
TeamLimits ReadTeamLimits(Transaction& transaction);

struct TeamWriter
{
    std::string UserId;
    TeamLimits Limits;
    DateTime Now;
};

// Nothing when it has other fields than a team.
std::optional<TeamRecord> ReadTeam(const Json& document);

// Denies the write unless a rule allows every difference between the two, either of which may be missing. Prices,
// levels and rest times are the game's.
void CheckTeamWrite(const TeamRecord* before, const TeamRecord* after, const TeamWriter& writer);
}
