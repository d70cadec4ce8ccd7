#pragma once

#include "base/container/TypeId.h"
#include "game/analytics/AnalyticsValue.h"

struct PurchaseReport;

// A service that receives the game's reports. It drops those that it cannot or must not handle.
class IAnalyticsProvider
{
public:
    virtual ~IAnalyticsProvider() = default;

    // Identifies the provider for reports that are meant for certain providers only.
    virtual TypeId Class() const = 0;

    virtual void Initialize() = 0;

    virtual void TrackEvent(const std::string& eventName) = 0;
    virtual void TrackEvent(const std::string& eventName, const std::string& parameterName, int value) = 0;
    virtual void TrackEvent(const std::string& eventName, const std::string& parameterName, float value) = 0;
    virtual void TrackEvent(
        const std::string& eventName, const std::string& parameterName, const std::string& value) = 0;
    virtual void TrackEvent(const std::string& eventName, const AnalyticsMap& parameters) = 0;
    virtual void TrackValueEvent(const std::string& eventName, double value) = 0;

    virtual void TrackProperty(const std::string& name, const std::string& value) = 0;
    virtual void TrackProperty(const std::string& name, int value) = 0;
    virtual void TrackProperty(const std::string& name, bool value) = 0;
    virtual void TrackPropertyCounter(const std::string& name, int delta) = 0;
    // Should set the value only if the service has none for this player yet. Not every service can do that.
    virtual void TrackDefaultProperty(const std::string& name, const std::string& value) = 0;
    virtual void TrackDefaultPropertyCounter(const std::string& name, int value) = 0;

    virtual void TrackProgressionStart(int packId, int levelId) = 0;
    virtual void TrackProgressionComplete(int packId, int levelId) = 0;
    virtual void TrackIAP(const PurchaseReport& purchase, const std::string& place) = 0;
    virtual void TrackProfileId(const std::string& profileId) = 0;
    virtual void TrackResourceSource(
        const std::string& resourceName, int amount, const std::string& itemType, const std::string& itemId) = 0;
    virtual void TrackResourceSink(
        const std::string& resourceName, int amount, const std::string& itemType, const std::string& itemId) = 0;
};

// Ignores everything. The base class for providers that need only a few kinds of reports.
class SilentAnalyticsProvider : public IAnalyticsProvider
{
public:
    void Initialize() override {}
    void TrackEvent(const std::string&) override {}
    void TrackEvent(const std::string&, const std::string&, int) override {}
    void TrackEvent(const std::string&, const std::string&, float) override {}
    void TrackEvent(const std::string&, const std::string&, const std::string&) override {}
    void TrackEvent(const std::string&, const AnalyticsMap&) override {}
    void TrackValueEvent(const std::string&, double) override {}
    void TrackProperty(const std::string&, const std::string&) override {}
    void TrackProperty(const std::string&, int) override {}
    void TrackProperty(const std::string&, bool) override {}
    void TrackPropertyCounter(const std::string&, int) override {}
    void TrackDefaultProperty(const std::string&, const std::string&) override {}
    void TrackDefaultPropertyCounter(const std::string&, int) override {}
    void TrackProgressionStart(int, int) override {}
    void TrackProgressionComplete(int, int) override {}
    void TrackIAP(const PurchaseReport&, const std::string&) override {}
    void TrackProfileId(const std::string&) override {}
    void TrackResourceSource(const std::string&, int, const std::string&, const std::string&) override {}
    void TrackResourceSink(const std::string&, int, const std::string&, const std::string&) override {}
};
