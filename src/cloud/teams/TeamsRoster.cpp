#include "cloud/teams/TeamsRoster.h"

#include "cloud/teams/TeamRules.h"

#include <limits>

namespace Cloud
{
void UpdateOpenTeam(Transaction& transaction, const std::string& name, const TeamInfo* info)
{
    transaction.AddJobMark(TeamsRosterJob);
    // "CanJoin" is of no use here, because founding and joining a team write it as false.
    if (!info || info->JoinType != int(TeamJoinType::Free))
    {
        transaction.Run("DELETE FROM open_teams WHERE name = $1", {name});
        return;
    }
    transaction.Run(
        "INSERT INTO open_teams VALUES ($1, $2, $3, $4) ON CONFLICT (name) DO UPDATE"
        " SET members = excluded.members, changed = excluded.changed, entry = excluded.entry",
        {name, int64_t(info->MembersCount), transaction.NowMilliseconds(),
         WriteRecord(TeamsRosterInfo{info->Crest, info->MembersCount, info->MinLevel})});
}

void RebuildTeamsRoster(Transaction& transaction)
{
    if (!transaction.TakeJobMarks(TeamsRosterJob))
        return;
    const int most = ReadTeamLimits(transaction).MaxMembers;
    Json list = Json::Object();
    for (const SqlRow& team : transaction.Run(
             "SELECT name, entry FROM open_teams ORDER BY members >= $1, changed < $2, members < 2, RANDOM() LIMIT $3",
             {most > 0 ? most : std::numeric_limits<int64_t>::max(),
              ToUnixMilliseconds(transaction.Now - TimeSpan::FromDays(7)), int64_t(MaxListedTeams)}))
        list.Set(team[0], Json::Parse(team[1]));
    Json roster = Json::Object();
    roster.Set("List", std::move(list));
    transaction.Store("teams/!roster", roster);
}
}
