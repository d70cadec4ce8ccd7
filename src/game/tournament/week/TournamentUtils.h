#pragma once

#include "base/dates/TimeSpan.h"
#include "base/json/Json.h"
#include "cloud/tournament/TournamentRecords.h"
#include "game/tournament/LeagueChangeType.h"
#include "game/tournament/TournamentPrizeRemoteConfig.h"

ENUM(TournamentStateType, Unknown = 0, Inactive = 1, Active = 2, Finished = 3, NoInternet = 4, ComingSoon = 5)

namespace TournamentConsts
{
constexpr TimeSpan ToggleNotificationShowInterval{12 * TimeSpan::TicksPerHour};
constexpr const char* TournamentLeagueIdTemplate = "{0:D2}_{1:D2}";
constexpr const char* UnknownPlayerName = "Unknown";
constexpr const char* HiddenPlayerNameLocalizationKey = "Tournament.Roster.HiddenPlayerName";
// By locale, for texts that lack that key. The first serves all other locales.
constexpr std::pair<std::string_view, const char*> HiddenPlayerNameFallback[] = {
    {"en", "Player_{0}"},  {"ru", "Игрок_{0}"},   {"de", "Spieler_{0}"},   {"fr", "Joueur_{0}"},
    {"es", "Jugador_{0}"}, {"pt", "Jogador_{0}"}, {"it", "Giocatore_{0}"}, {"uk", "Гравець_{0}"}};
constexpr int LeagueCount = 8;
// Each group within a league spans this number of points per week.
constexpr int PointsPerJuniorLeague = 1000;
}

// A room as one of its players sees it. This player never shares a place: rivals with the same score are shown one
// point lower.
class TournamentRoomModel
{
public:
    // The roster must list the player.
    TournamentRoomModel(const RoomSnapshot& snapshot, std::string playerId);

    std::string PlayerId;
    // By user id, the best first.
    OrderedMap<std::string, UserShortSnapshot> SortedRoster;
    int PlayerPlace = 1;

    int PlayerScore() const { return SortedRoster.At(PlayerId).Score; }
    int Count() const { return int(SortedRoster.Count()); }
};

namespace TournamentUtils
{
struct NextLeague
{
    int League = 0;
    // Also None if there is no league to move to.
    LeagueChangeType Change = LeagueChangeType::None;
};

// The change that a place earns in a room with this number of players. At least the first place moves up.
LeagueChangeType GetLeagueChange(
    int place, bool isLeagueChangeProtected, const TournamentSettingsSnapshot& settings, int roomFullness);
NextLeague GetNextLeague(
    int currentLeague, bool isLeagueChangeProtected, const TournamentSettingsSnapshot& settings,
    const TournamentRoomModel& roomModel);

// "03_01": the league that the player sees, and the group within it.
std::string GetLeagueId(int leagueSin, int leagueJun);
// The first number of a league id; 0 if it cannot be read.
int ExtractLeagueSin(std::string_view league);
// The league of a record, always one that the game knows.
int GetLeagueLastIntVal(const UserSnapshot& user);
LeagueType GetLeagueLastType(const UserSnapshot& user);
// The league id of a record, without anything that follows it.
std::string ExtractLeagueLast(const UserSnapshot& user);

double ParseServerTimeOffset(const std::optional<Json>& value);
bool ParseIsConnected(const std::optional<Json>& value);
}
