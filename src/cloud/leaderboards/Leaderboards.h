#pragma once

#include "cloud/database/Transaction.h"

// The best players of all time and of the month, in the world and in each region, taken from their saves.
namespace Cloud
{
struct Rating
{
    int64_t Score = 0;
    int64_t MonthScore = 0;
    std::string Month;
    std::string Region;
    // Both as JSON.
    std::string Name;
    std::string Avatar;
};

// Nothing for a player who takes no part, or whose rating cannot be read.
std::optional<Rating> RatingIn(const Json& save);
// Called for every write of a save. Without a rating, the player is removed from the leaderboards.
void UpdateRating(Transaction& transaction, const std::string& userId, const std::optional<Rating>& rating);
// Leaderboards of past months are deleted.
void RebuildLeaderboards(const Transact& transact);
}
