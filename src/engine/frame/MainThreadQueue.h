#pragma once

#include "base/objects/Object.h"

#include <functional>
#include <mutex>
#include <vector>

// Work for the main thread. It comes from other threads, and from functions that must not call back right away.
class MainThreadQueue : public Object
{
public:
    // From any thread. The work runs before the next updates.
    void Post(std::function<void()> work);

    // Work that is posted during this call runs the next time.
    void Run();

private:
    std::mutex _mutex;
    std::vector<std::function<void()>> _posted;
    std::vector<std::function<void()>> _running;
};
