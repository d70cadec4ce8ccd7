#include "ads/events/AdEventReporter.h"

#include "ads/events/AdPayloadBuilders.h"
#include "ads/events/AdvertisingEventBus.h"

namespace
{
template <class Payload>
void RaiseIfBuilt(AdvertisingEventBus& sink, const std::optional<Payload>& payload)
{
    if (payload)
        sink.Raise(*payload);
}
}

void AdEventReporter::ReportRequested(const ContextContainer& contexts)
{
    RaiseIfBuilt(_sink, AdRequestedPayloadBuilder::Build(contexts));
}

void AdEventReporter::ReportLoaded(const ContextContainer& contexts)
{
    RaiseIfBuilt(_sink, AdLoadedPayloadBuilder::Build(contexts));
}

void AdEventReporter::ReportStarted(const ContextContainer& contexts)
{
    RaiseIfBuilt(_sink, AdStartedPayloadBuilder::Build(contexts));
}

void AdEventReporter::ReportRevenue(const ContextContainer& contexts)
{
    RaiseIfBuilt(_sink, AdRevenuePayloadBuilder::Build(contexts));
}

void AdEventReporter::ReportDisplayFailed(const ContextContainer& contexts)
{
    RaiseIfBuilt(_sink, AdDisplayFailedPayloadBuilder::Build(contexts));
}

void AdEventReporter::ReportFinished(const ContextContainer& contexts)
{
    RaiseIfBuilt(_sink, AdFinishedPayloadBuilder::Build(contexts));
}

void AdEventReporter::ReportInitialized(bool isSuccess, const AdSettings& settings)
{
    _sink.Raise(AdInitializedPayloadBuilder::Build(isSuccess, settings));
}

void AdEventReporter::ReportValidated(const AdValidatedPayload& verdict)
{
    _sink.Raise(verdict);
}
