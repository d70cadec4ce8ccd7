#include "game/tournament/week/TournamentUtils.h"

#include "base/math/Arithmetic.h"
#include "base/text/Format.h"
#include "base/text/Numbers.h"

#include <climits>

TournamentRoomModel::TournamentRoomModel(const RoomSnapshot& snapshot, std::string playerId)
    : PlayerId(std::move(playerId))
{
    const int score = snapshot.Roster.At(PlayerId).Score;
    std::vector<std::pair<std::string, UserShortSnapshot>> entries(snapshot.Roster.begin(), snapshot.Roster.end());
    for (auto& [id, entry] : entries)
    {
        PlayerPlace += entry.Score > score;
        if (id != PlayerId && entry.Score == score && score > INT_MIN)
            --entry.Score;
    }
    std::ranges::stable_sort(entries, std::greater(), [](const auto& entry) { return entry.second.Score; });
    for (auto& [id, entry] : entries)
        SortedRoster.Add(id, std::move(entry));
}

namespace TournamentUtils
{
LeagueChangeType GetLeagueChange(
    int place, bool isLeagueChangeProtected, const TournamentSettingsSnapshot& settings, int roomFullness)
{
    if (isLeagueChangeProtected)
        return LeagueChangeType::None;
    const int up = std::max(1, RoundToInt(settings.PercentToLeagueUp * float(roomFullness)));
    const int down = std::min(RoundToInt(settings.PercentToLeagueDown * float(roomFullness)), roomFullness - up);
    if (place <= up)
        return LeagueChangeType::Up;
    return place > roomFullness - down ? LeagueChangeType::Down : LeagueChangeType::None;
}

NextLeague GetNextLeague(
    int currentLeague, bool isLeagueChangeProtected, const TournamentSettingsSnapshot& settings,
    const TournamentRoomModel& roomModel)
{
    const auto change = GetLeagueChange(roomModel.PlayerPlace, isLeagueChangeProtected, settings, roomModel.Count());
    const int earned = currentLeague + int(change);
    const int next = std::clamp(earned, 0, std::clamp(settings.MaxLeagueSin, 0, TournamentConsts::LeagueCount - 1));
    return {next, next == earned ? change : LeagueChangeType::None};
}

std::string GetLeagueId(int leagueSin, int leagueJun)
{
    return Format(TournamentConsts::TournamentLeagueIdTemplate, leagueSin, leagueJun);
}

int ExtractLeagueSin(std::string_view league)
{
    return TryParseInt(league.substr(0, 2)).value_or(0);
}

int GetLeagueLastIntVal(const UserSnapshot& user)
{
    return std::clamp(ExtractLeagueSin(user.LeagueLast), 0, TournamentConsts::LeagueCount - 1);
}

LeagueType GetLeagueLastType(const UserSnapshot& user)
{
    return LeagueType(GetLeagueLastIntVal(user));
}

std::string ExtractLeagueLast(const UserSnapshot& user)
{
    return user.LeagueLast.substr(0, 5);
}

double ParseServerTimeOffset(const std::optional<Json>& value)
{
    return value && value->IsNumber() ? value->AsDouble() : 0;
}

bool ParseIsConnected(const std::optional<Json>& value)
{
    return value && value->IsBool() && value->AsBool();
}
}
