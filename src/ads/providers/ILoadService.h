#pragma once

#include "ads/kernel/Handlers.h"
#include "ads/providers/AdLoadResult.h"

// Controls the loading of full-screen ads from outside. AwaitResult returns the result of the next load, or nothing if
// the provider does not report any.
class ILoadService : public IHandler<std::optional<AdLoadResult>>
{
public:
    // From now on no load starts by itself.
    virtual void DisableAutoCache() = 0;
    // Allows loads again. A provider that has neither a usable ad nor an open request is paused, ready for StartLoad.
    virtual Task<> PrepareNewSearchSession(CancelToken token) = 0;
    // Makes a paused provider load again.
    virtual void StartLoad() = 0;
    // For one ad unit, this only cancels the wait for a result, not the load itself. A selector ends its search.
    virtual void StopLoad() = 0;
};
