#pragma once

#include "base/objects/Object.h"
#include "base/tasks/Task.h"

#include <functional>
#include <memory>
#include <optional>

class AdSettings;

// Runs the set-up of the ad library once at a time: callers share a running one, and a success is final.
class InitializeService : public Object
{
public:
    explicit InitializeService(std::function<Task<bool>(const AdSettings&)> initializeFunc);

    // An error counts as a failure.
    Task<bool> TryInitializeOrGetResult(std::shared_ptr<AdSettings> settings);

private:
    Task<bool> RunInitializeAsync(std::shared_ptr<AdSettings> settings);

    std::function<Task<bool>(const AdSettings&)> _initializeFunc;
    std::optional<Task<bool>> _lastRun;
};
