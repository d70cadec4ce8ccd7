#pragma once

#include "cloud/database/Transaction.h"

#include <vector>

namespace Cloud
{
// What the cloud does without being asked, one job after the other. Any server may run any job: who comes second finds
// nothing to do, and what was cut off goes on with the next run.
class Jobs
{
public:
    Jobs(const CloudOptions& options, Transact transact);

    // Returns when they have ended.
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
