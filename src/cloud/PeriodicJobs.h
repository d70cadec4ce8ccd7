#pragma once

#include "cloud/database/Transaction.h"

#include <vector>

namespace Cloud
{
// The cloud's periodic work, one job after another. Any server may run any job: the second one finds nothing left to
// do, and interrupted work continues with the next run.
class PeriodicJobs
{
public:
    PeriodicJobs(const CloudOptions& options, Transact transact);

    // Returns when all due jobs have ended.
    void RunDue(DateTime now);

private:
    struct Job
    {
        double IntervalSeconds;
        void (*Work)(const Transact&);
        DateTime LastStart;
    };

    Transact _transact;
    std::vector<Job> _jobs;
};
}
