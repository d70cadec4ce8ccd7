#pragma once

#include "base/objects/Object.h"

#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

// A few threads for work that would hold up a frame.
class Workers : public Object
{
public:
    // Without threads RunOnWorker does the work on the main thread, in the next frame.
    explicit Workers(int threads);
    // Waits for the work that has begun and drops the rest.
    ~Workers() override;

    bool HasThreads() const { return !_threads.empty(); }

    // Does the work on one of the threads and frees it there.
    void Run(std::function<void()> work);

private:
    void RunThread();

    std::mutex _mutex;
    std::condition_variable _wakeUp;
    std::deque<std::function<void()>> _jobs;
    bool _isStopping = false;
    std::vector<std::thread> _threads;
};
