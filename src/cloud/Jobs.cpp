#include "cloud/Jobs.h"

#include "cloud/accounts/Sessions.h"
#include "cloud/leaderboards/Leaderboards.h"
#include "cloud/reports/Reports.h"
#include "cloud/teams/TeamsRoster.h"
#include "cloud/tournament/Weeks.h"

#include <cmath>

namespace Cloud
{
Jobs::Jobs(const CloudOptions& options, DatabaseWorkers& database) : _database(database)
{
    if (!options.HasOtherPlayers)
        return;
    _jobs.emplace_back(0, TurnWeek);
    _jobs.emplace_back(5, RebuildTeamsRoster);
    _jobs.emplace_back(30, RebuildLeaderboards);
    _jobs.emplace_back(60, ForgetOldReports);
    _jobs.emplace_back(3600, ForgetEndedSessions);
}

void Jobs::RunDue(DateTime now)
{
    for (Job& job : _jobs)
    {
        // The clock may have been set back.
        if (std::abs((now - job.LastStart).TotalSeconds()) < job.IntervalSeconds || job.IsRunning.exchange(true))
            continue;
        job.LastStart = now;
        _database.Add({job.Work, [&job](std::exception_ptr) { job.IsRunning = false; }});
    }
}
}
