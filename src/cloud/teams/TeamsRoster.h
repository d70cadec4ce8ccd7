#pragma once

#include "cloud/database/Transaction.h"
#include "cloud/teams/TeamRecords.h"

// The list of teams that anybody may join: "teams/!roster".
namespace Cloud
{
inline constexpr const char* TeamsRosterJob = "teams";

// With each write of a team; nothing is its deletion.
void NoteTeam(Transaction& transaction, const std::string& name, const TeamInfo* info);
// Those with room come first, then those that were used in the last week, then those where nobody is alone. Beyond that
// chance decides, anew each time: however many teams somebody founds, they push nobody else's out for good.
void RebuildTeamsRoster(Transaction& transaction);
}
