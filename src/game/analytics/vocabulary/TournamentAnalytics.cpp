#include "game/analytics/AppAnalytics.h"

#include "base/dates/DateTime.h"
#include "base/text/Letters.h"
#include "game/analytics/aggregators/AnalyticsCall.h"
#include "game/analytics/providers/AppMetricaAnalyticsProvider.h"
#include "game/tournament/LeagueChangeType.h"

namespace
{
const char* LeagueChangeName(LeagueChangeType type)
{
    if (type == LeagueChangeType::None)
        return "no_change";
    return type == LeagueChangeType::Up ? "upgrade" : "downgrade";
}
}

void AppAnalytics::TrackTournamentUserIdProperty(const std::string& userId)
{
    SendTo(TypeIdOf<AppMetricaAnalyticsProvider>(), AnalyticsCall::Property("tournament_user_id", userId));
}

void AppAnalytics::TrackTournamentChangeRoomEvent(const std::string& roomId, const std::string& league)
{
    const size_t gap = league.find('_');
    const std::string senior = league.substr(0, gap);
    const std::string junior = gap == league.npos ? "" : league.substr(gap + 1);
    Guard(
        [&]
        {
            TrackEvent(
                "tournament_change_room",
                {{"room_id", roomId}, {"league", senior}, {"tech_league", junior}, {"level", Level()}});
        });
}

void AppAnalytics::TrackTournamentWeekActivityEvent(const std::string& league, const DateTime& date)
{
    TrackEvent("tournament_week_activity", {{"league", league}, {"activity_day", ToLower(EnumName(date.DayOfWeek()))}});
}

void AppAnalytics::TrackTournamentLeagueChangeEvent(LeagueChangeType type, const std::string& league)
{
    TrackEvent("tournament_league_change", LeagueChangeName(type), league);
}

void AppAnalytics::TrackTournamentLeagueChangeDialogEvent(const std::string& leagueFrom, const std::string& leagueTo)
{
    TrackEvent("tournament_league_change_dialog", {{"changes_from", leagueFrom}, {"changes_to", leagueTo}});
}

void AppAnalytics::TrackTournamentCyclePointsEvent(const std::string& league, int place, int score, int levelId)
{
    TrackEvent(
        "tournament_cycle_points", {{"league", league}, {"place", place}, {"points", score}, {"level", levelId}});
}

void AppAnalytics::TrackLeaderboardSegmentChangeEvent(const std::string& region, const std::string& time)
{
    TrackEvent("leaderboard_segment_change", {{"region", region}, {"time", time}});
}
