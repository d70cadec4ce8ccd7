#include "game/tournament/leaderboard/LeaderboardRosterDocument.h"

#include "base/math/Arithmetic.h"

namespace
{
int ScoreOfEntry(const LeaderboardRosterDocument::Entry& entry)
{
    return entry.second.Score;
}
}

std::vector<LeaderboardRosterDocument::Entry> LeaderboardRosterDocument::RankWith(
    const std::string& userId, const RosterElement& player) const
{
    std::vector<Entry> entries(Roster.begin(), Roster.end());
    const auto lowest = std::ranges::min_element(entries, {}, ScoreOfEntry);
    if (const auto own = std::ranges::find(entries, userId, &Entry::first); own != entries.end())
        own->second = player;
    else if (lowest != entries.end() && player.Score > lowest->second.Score)
    {
        entries.erase(lowest);
        entries.emplace_back(userId, player);
    }
    std::ranges::stable_sort(entries, std::greater(), ScoreOfEntry);
    return entries;
}

int LeaderboardRosterDocument::CalculatePlayerPlace(int playerScore) const
{
    const int listed = int(Roster.Count());
    const int lowest = listed == 0 ? 0 : ScoreOfEntry(*std::ranges::min_element(Roster, {}, ScoreOfEntry));
    const float ratio = lowest > 0 ? std::clamp(float(playerScore) / float(lowest), 0.f, 1.f) : 0;
    // At least 1, because this player is one of them, even if the server has not counted them.
    const float others = std::clamp(float(Count) - float(listed), 1.f, 2e9f);
    return listed + RoundToInt(ratio * (1 - others) + others);
}
