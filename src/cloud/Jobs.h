#pragma once

#include "cloud/database/DatabaseWorkers.h"

#include <list>

namespace Cloud
{
// What the cloud does without being asked. Any server may run any job: who comes second finds nothing to do.
class Jobs
{
public:
    Jobs(const CloudOptions& options, DatabaseWorkers& database);

    void RunDue(DateTime now);

private:
    struct Job
    {
        Job(double intervalSeconds, void (*work)(Transaction&)) : IntervalSeconds(intervalSeconds), Work(work) {}

        double IntervalSeconds;
        void (*Work)(Transaction&);
        DateTime LastStart;
        std::atomic<bool> IsRunning = false;
    };

    DatabaseWorkers& _database;
    std::list<Job> _jobs;
};
}
