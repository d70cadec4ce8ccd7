#pragma once

#include "cloud/JobQueue.h"

#include <condition_variable>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace Cloud
{
// A few threads for slow work. The addresses that ask for it take turns. Without threads, it is done inside Add.
class FairWorkers
{
public:
    struct Job
    {
        // Must not throw. isDropped means that there is no time for the job, because too many wait or the workers stop.
        std::function<void(bool isDropped)> Work;
        // The address that sent the request.
        std::string Address;
    };

    FairWorkers(size_t threadsCount, size_t maxWaiting, JobQueue<Job> queue = JobQueue<Job>());
    ~FairWorkers() { Stop(); }

    void Add(Job job);
    // Drops all waiting jobs.
    void Stop();

private:
    void Work();

    const size_t _maxWaiting;
    std::mutex _mutex;
    std::condition_variable _wake;
    JobQueue<Job> _waiting;
    bool _isStopped = false;
    std::vector<std::thread> _threads;
};
}
