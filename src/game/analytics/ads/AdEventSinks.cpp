#include "game/analytics/ads/AdEventSinks.h"

#include "services/analytics/AppMetrics.h"

void CachedAnalitycsSendEventProvider::OnAnalitycsInitialized(bool isInitialized)
{
    _isInitialized = isInitialized;
    const auto held = std::exchange(_eventsCache, {});
    if (isInitialized)
        for (const auto& [eventName, parameters] : held)
            SendEvent(eventName, parameters);
}

void CachedAnalitycsSendEventProvider::SendEvent(const std::string& eventName, const Json& parameters)
{
    if (!_isInitialized)
    {
        _eventsCache.emplace_back(eventName, parameters);
        return;
    }
    for (IAnalyticsSendEventProvider* sink : _sendEventProviders)
        sink->SendEvent(eventName, parameters);
}

void AppAnalitycsSendEventProvider::SendEvent(const std::string& eventName, const Json& parameters)
{
    if (eventName == "ad_loaded" || eventName == "ad_finished")
    {
        const Json* type = parameters.Find("ad_type");
        if (!type || type->IsNull() || type->AsText().empty() || type->AsText() == "banner")
            return;
    }
    _metrics.ReportEvent(eventName, parameters.Write());
}
