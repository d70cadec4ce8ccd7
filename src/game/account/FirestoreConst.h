#pragma once

// Names in the cloud's database.
namespace FirestoreConst
{
// Unused: accounts consist of a name and a pass phrase.
constexpr const char* GoogleWebClientId = "";

// A leaderboard is stored at "leaderboard/<interval>/rosters/<region>".
constexpr const char* LeaderboardCollectionName = "leaderboard";
constexpr const char* PlayersCollectionName = "players_rating";
constexpr const char* RosterCollectionName = "rosters";
constexpr const char* AllTimeCollectionName = "!all_time";
constexpr const char* GlobalCollectionName = "!global";
}
