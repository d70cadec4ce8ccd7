#include "ads/quality/AdAnalyticsEventService.h"

void AdAnalyticsEventService::SendFinished(
    const Model& model, std::optional<bool> isUserReturned, const std::string& status)
{
    Send(AdFinishedEventCommand(model, isUserReturned, status, UtcNowOf(_clocks)));
}

void AdAnalyticsEventService::Send(const AdEvent& event)
{
    for (IAnalyticsSendEventProvider* provider : Providers)
    {
        try
        {
            provider->SendEvent(event.Name, event.Parameters);
        }
        catch (const std::exception&)
        {
            // A failed report must not disturb the ad.
        }
    }
}
