#pragma once

#include "cloud/JobQueue.h"

#include <condition_variable>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace Cloud
{
// A few threads for what takes long. The callers take turns. Without threads, all is done inside the call.
class FairWorkers
{
public:
    struct Job
    {
        // It is told when there is no time for it, and must not throw.
        std::function<void(bool isDropped)> Work;
        // The address that has asked.
        std::string Caller;
    };

    FairWorkers(size_t threadsCount, size_t mostWaiting, JobQueue<Job> queue = JobQueue<Job>());
    ~FairWorkers() { Stop(); }

    void Add(Job job);
    // Drops what waits.
    void Stop();

private:
    void Work();

    const size_t _mostWaiting;
    std::mutex _mutex;
    std::condition_variable _wake;
    JobQueue<Job> _waiting;
    bool _isStopped = false;
    std::vector<std::thread> _threads;
};
}
