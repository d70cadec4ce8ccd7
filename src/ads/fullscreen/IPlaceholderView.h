#pragma once

#include "base/tasks/Task.h"

// The game's own screen, which takes the place of an ad that does not start. Implementations must derive from Object.
class IPlaceholderView
{
public:
    virtual ~IPlaceholderView() = default;

    virtual Task<> Show(CancelToken token) = 0;
    // Ends with the next tap; taps before this call are not seen.
    virtual Task<> AwaitClick(CancelToken token) = 0;
    virtual Task<> Hide() = 0;
};
