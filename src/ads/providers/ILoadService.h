#pragma once

#include "ads/kernel/Handlers.h"
#include "ads/providers/AdLoadResult.h"

// Steers the loading of full-screen ads from outside. AwaitResult gives the next result of a load, or nothing where
// there are none to tell of.
class ILoadService : public IHandler<std::optional<AdLoadResult>>
{
public:
    // No load begins by itself any more.
    virtual void DisableAutoCache() = 0;
    // Lets loads begin again, and pauses a provider that has neither a usable ad nor a request out.
    virtual Task<> PrepareNewSearchSession(CancelToken token) = 0;
    // Wakes a paused provider.
    virtual void StartLoad() = 0;
    // Cancels whoever waits for a result.
    virtual void StopLoad() = 0;
};
