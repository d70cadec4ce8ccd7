#pragma once

// Names in the cloud's database.
namespace FirestoreConst
{
// Our accounts are a name and a pass phrase, and need none.
constexpr const char* GoogleWebClientId = "";

// A leaderboard lies at "leaderboard/<interval>/rosters/<region>".
constexpr const char* LeaderboardCollectionName = "leaderboard";
constexpr const char* PlayersCollectionName = "players_rating";
constexpr const char* RosterCollectionName = "rosters";
constexpr const char* AllTimeCollectionName = "!all_time";
constexpr const char* GlobalCollectionName = "!global";
}
