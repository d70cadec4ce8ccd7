#pragma once

#include "ads/IAnalyticsSendEventProvider.h"
#include "bi/IBiAnalytics.h"

// Sends the reports about ads to our own server.
class BiAnalyticsSendEventProvider : public IAnalyticsSendEventProvider
{
public:
    explicit BiAnalyticsSendEventProvider(Bi::IBiAnalytics& bi) : _bi(bi) {}

    void SendEvent(const std::string& eventName, const Json& parameters) override
    {
        _bi.SendEvent(eventName, parameters);
    }

private:
    Bi::IBiAnalytics& _bi;
};
