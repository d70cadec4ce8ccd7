#pragma once

#include "cloud/database/Transaction.h"

// The best players of all time and of the month, in the world and in each region, taken from their saves.
namespace Cloud
{
// With each write of a save; nothing is its deletion. One whose rating cannot be read is not ranked.
void NoteRating(Transaction& transaction, const std::string& userId, const std::optional<Json>& save);
// When a rating has changed. Those of past months stay as they are.
void RebuildLeaderboards(Transaction& transaction);
}
