#pragma once

#include "base/objects/Object.h"

class AdSettings;
class AdvertisingEventBus;
class ContextContainer;
struct AdValidatedPayload;

// Raises the events about an ad on the event bus, filled from the ad's contexts at the moment of the call.
class AdEventReporter : public Object
{
public:
    explicit AdEventReporter(AdvertisingEventBus& sink) : _sink(sink) {}

    void ReportRequested(const ContextContainer& contexts);
    void ReportLoaded(const ContextContainer& contexts);
    void ReportStarted(const ContextContainer& contexts);
    void ReportRevenue(const ContextContainer& contexts);
    void ReportDisplayFailed(const ContextContainer& contexts);
    void ReportFinished(const ContextContainer& contexts);
    void ReportInitialized(bool isSuccess, const AdSettings& settings);
    void ReportValidated(const AdValidatedPayload& verdict);

private:
    AdvertisingEventBus& _sink;
};
