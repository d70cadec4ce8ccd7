#pragma once

#include "cloud/documents/DocumentPath.h"

namespace Cloud
{
// Refuses what players may not write into the tournament, updates the player's room, and returns what is to be stored.
std::optional<Json> ApplyTournamentWrite(
    Transaction& transaction, const DocumentPath& path, bool isWholeRecord, const std::optional<Json>& before,
    const std::optional<Json>& after);
}
