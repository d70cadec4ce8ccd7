#pragma once

#include "base/objects/Object.h"

#include <functional>
#include <mutex>
#include <vector>

// Work that other threads, or calls that must not answer at once, hand to the main thread.
class MainThreadQueue : public Object
{
public:
    // From any thread. The work runs before the next updates.
    void Post(std::function<void()> work);

    // What is posted meanwhile runs the next time.
    void Run();

private:
    std::mutex _mutex;
    std::vector<std::function<void()>> _posted;
    std::vector<std::function<void()>> _running;
};
