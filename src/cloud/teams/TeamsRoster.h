#pragma once

#include "cloud/database/Transaction.h"
#include "cloud/teams/TeamRecords.h"

// The list of teams that anybody may join: "teams/!roster".
namespace Cloud
{
inline constexpr const char* TeamsRosterJob = "teams";

// Called for every write of a team; null means that the team was deleted.
void UpdateOpenTeam(Transaction& transaction, const std::string& name, const TeamInfo* info);
// Teams with free places come first, then those that were active in the last week, then those with more than one
// member. Otherwise the order is random, so that nobody can hide other teams for good by founding many.
void RebuildTeamsRoster(Transaction& transaction);
}
