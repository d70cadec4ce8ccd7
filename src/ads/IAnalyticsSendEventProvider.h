#pragma once

#include "base/json/Json.h"

// Takes the reports about the life of each advertisement.
class IAnalyticsSendEventProvider
{
public:
    virtual ~IAnalyticsSendEventProvider() = default;
    // The parameters are a JSON object.
    virtual void SendEvent(const std::string& eventName, const Json& parameters) = 0;
};
