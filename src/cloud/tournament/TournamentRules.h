#pragma once

#include "cloud/documents/DocumentPath.h"

namespace Cloud
{
// Denies what a player may not write into the tournament, keeps his room in step, and answers what is to be stored.
std::optional<Json> ApplyTournamentWrite(
    Transaction& transaction, const DocumentPath& path, bool isWholeRecord, const std::optional<Json>& before,
    const std::optional<Json>& after);
}
