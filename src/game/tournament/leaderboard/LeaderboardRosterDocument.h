#pragma once

#include "cloud/CloudRecords.h"
#include "game/account/documents/FirestoreDocument.h"

struct RosterElement
{
    std::string Name;
    int Score = 0;
    PublicAvatar Avatar;

    void Fields(Archive& a)
    {
        CloudField(a, "Name", Name);
        CloudField(a, "Score", Score);
        CloudField(a, "Avatar", Avatar);
    }
};

// The best players of one period and region, as the server lists them.
struct LeaderboardRosterDocument : FirestoreDocument<LeaderboardRosterDocument>
{
    using Entry = std::pair<std::string, RosterElement>;

    // The number of all ranked players, which is also the last place.
    int Count = 0;
    // By user id.
    OrderedMap<std::string, RosterElement> Roster;

    void Fields(Archive& a)
    {
        CloudField(a, "Count", Count);
        CloudField(a, "Roster", Roster);
    }
    void OnDataLoad(const LeaderboardRosterDocument& source) override { *this = source; }

    // The list with the player's current data, the best first. A player who enters the list replaces its last entry.
    std::vector<Entry> RankWith(const std::string& userId, const RosterElement& player) const;
    // A guess for a player below the list, between its end and the last place.
    int CalculatePlayerPlace(int playerScore) const;
};
