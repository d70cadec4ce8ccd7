#pragma once

#include "base/objects/Object.h"

class AdSettings;
class AdvertisingEventBus;
class ContextContainer;
struct AdValidatedPayload;

// Tells the event bus what has happened to an ad, as its contexts are at the moment of the call.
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
