#include "cloud/PeriodicJobs.h"

#include "cloud/accounts/Sessions.h"
#include "cloud/documents/DocumentWrite.h"
#include "cloud/leaderboards/Leaderboards.h"
#include "cloud/reports/Reports.h"
#include "cloud/teams/TeamsRoster.h"
#include "cloud/tournament/Weeks.h"

#include <cmath>

namespace Cloud
{
PeriodicJobs::PeriodicJobs(const CloudOptions& options, Transact transact) : _transact(std::move(transact))
{
    if (!options.HasOtherPlayers)
        return;
    _jobs = {
        {0, AdvanceWeek},
        {5, [](const Transact& run) { run(RebuildTeamsRoster); }},
        {30, RebuildLeaderboards},
        {60, ForgetOldReports},
        {3600, [](const Transact& run) { run(ForgetEndedSessions); }},
        {3600, FinishDeletions},
    };
}

void PeriodicJobs::RunDue(DateTime now)
{
    for (Job& job : _jobs)
    {
        // The clock may have been set back.
        if (std::abs((now - job.LastStart).TotalSeconds()) < job.IntervalSeconds)
            continue;
        job.LastStart = now;
        try
        {
            job.Work(_transact);
        }
        catch (const std::exception&)
        {
            // The database has already logged the error, and the next run finds the remaining work.
        }
    }
}
}
