#pragma once

#include "cloud/database/Transaction.h"

// The list of teams that anybody may join: "teams/!roster".
namespace Cloud
{
inline constexpr const char* TeamsRosterJob = "teams";

// With each write of a team; nothing is its deletion.
void NoteTeam(Transaction& transaction, const std::string& name, const std::optional<Json>& body);
// Those with room come first, then those that changed last. Where somebody is alone comes behind: else he could fill the
// list with teams of his own.
void RebuildTeamsRoster(Transaction& transaction);
}
