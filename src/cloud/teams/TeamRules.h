#pragma once

#include "base/dates/DateTime.h"
#include "cloud/teams/TeamRecords.h"

namespace Cloud
{
class Transaction;

// The values of "teams_config" that the server needs. 0 or less means that there is no limit.
struct TeamLimits
{
    int MaxMembers = 0;
    int ChatMessages = 0;
    float HelpRequestLifetimeHours = 0;

    void Fields(Archive& a);
};

// The published limits, or the packaged ones if none can be read.
TeamLimits ReadTeamLimits(Transaction& transaction);

struct TeamWriter
{
    std::string UserId;
    TeamLimits Limits;
    DateTime Now;
};

// Nothing when the fields are not exactly those of a team.
std::optional<TeamRecord> ReadTeam(const Json& document);

// Refuses the write unless a rule allows every difference between the two. Null stands for a team that does not exist.
// Prices, levels and waiting times are only checked by the game.
void CheckTeamWrite(const TeamRecord* before, const TeamRecord* after, const TeamWriter& writer);
}
