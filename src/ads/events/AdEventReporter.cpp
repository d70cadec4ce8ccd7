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
    RaiseIfBuilt(_sink, AdPayloadBuilders::Requested(contexts));
}

void AdEventReporter::ReportLoaded(const ContextContainer& contexts)
{
    RaiseIfBuilt(_sink, AdPayloadBuilders::Loaded(contexts));
}

void AdEventReporter::ReportStarted(const ContextContainer& contexts)
{
    RaiseIfBuilt(_sink, AdPayloadBuilders::Started(contexts));
}

void AdEventReporter::ReportRevenue(const ContextContainer& contexts)
{
    RaiseIfBuilt(_sink, AdPayloadBuilders::Revenue(contexts));
}

void AdEventReporter::ReportDisplayFailed(const ContextContainer& contexts)
{
    RaiseIfBuilt(_sink, AdPayloadBuilders::DisplayFailed(contexts));
}

void AdEventReporter::ReportFinished(const ContextContainer& contexts)
{
    RaiseIfBuilt(_sink, AdPayloadBuilders::Finished(contexts));
}

void AdEventReporter::ReportInitialized(bool isSuccess, const AdSettings& settings)
{
    _sink.Raise(AdPayloadBuilders::Initialized(isSuccess, settings));
}

void AdEventReporter::ReportValidated(const AdValidatedPayload& verdict)
{
    _sink.Raise(verdict);
}
