#pragma once

#include "base/errors/Errors.h"
#include "base/events/Event.h"

#include <string>

// Where the calls of the local analytics services end. Nothing is sent and nothing is kept; tests listen here.
class LocalAnalyticsBackend : public Object
{
public:
    // Every call throws.
    bool IsBroken = false;
    // The service, the operation and its arguments, with spaces between them. Keys and tokens are left out.
    Event<std::string> OnCall;

    // The arguments are turned into text only while somebody listens.
    void Call(std::string_view operation, const std::function<std::string()>& arguments = {}) const
    {
        if (IsBroken)
            throw InvalidState("the analytics service is broken");
        if (!OnCall.IsEmpty())
            OnCall(std::string(operation) + (arguments ? " " + arguments() : ""));
    }
};
