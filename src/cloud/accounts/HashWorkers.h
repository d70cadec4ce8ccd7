#pragma once

#include "cloud/JobQueue.h"

#include <condition_variable>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace Cloud
{
// Where pass phrases are hashed: few at a time, since each takes much memory. Without threads, inside the call.
class HashWorkers
{
public:
    struct Job
    {
        // It is told when there is no time for it, and must not throw.
        std::function<void(bool isDropped)> Work;
        // The address that has asked.
        std::string Caller;
    };

    explicit HashWorkers(size_t threadsCount) : _threadsCount(threadsCount) {}
    ~HashWorkers() { Stop(); }

    void Add(Job job);
    // Drops what waits.
    void Stop();

private:
    void Work();

    const size_t _threadsCount;
    std::mutex _mutex;
    std::condition_variable _wake;
    JobQueue<Job> _waiting;
    bool _isStopped = false;
    std::vector<std::thread> _threads;
};
}
