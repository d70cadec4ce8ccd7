#pragma once

#include "base/objects/Object.h"
#include "base/tasks/Task.h"

#include <functional>
#include <memory>
#include <optional>

class AdSettings;

// Sets up the ad library. Callers share a set-up that is already running; after a success it never runs again.
class InitializeService : public Object
{
public:
    explicit InitializeService(std::function<Task<bool>(const AdSettings&)> initializeFunc);

    // Returns false if the set-up throws.
    Task<bool> TryInitializeOrGetResult(std::shared_ptr<AdSettings> settings);

private:
    Task<bool> RunInitializeAsync(std::shared_ptr<AdSettings> settings);

    std::function<Task<bool>(const AdSettings&)> _initializeFunc;
    std::optional<Task<bool>> _lastRun;
};
