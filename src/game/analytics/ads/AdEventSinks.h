#pragma once

#include "ads/IAnalyticsSendEventProvider.h"

class IAppMetrics;

class ICachedAnalitycsSendEventProvider : public IAnalyticsSendEventProvider
{
public:
    virtual void OnAnalitycsInitialized(bool isInitialized) = 0;
};

// Holds the reports about advertisements while analytics are not ready, then gives each to all its sinks.
class CachedAnalitycsSendEventProvider : public ICachedAnalitycsSendEventProvider
{
public:
    // The sinks belong to the caller.
    explicit CachedAnalitycsSendEventProvider(std::vector<IAnalyticsSendEventProvider*> sinks)
        : _sendEventProviders(std::move(sinks))
    {
    }

    // Passing false drops the reports held so far.
    void OnAnalitycsInitialized(bool isInitialized) override;
    void SendEvent(const std::string& eventName, const Json& parameters) override;

private:
    const std::vector<IAnalyticsSendEventProvider*> _sendEventProviders;
    std::vector<std::pair<std::string, Json>> _eventsCache;
    bool _isInitialized = false;
};

// Reports advertisements to the app metrics. Loading and finishing a banner is left out, because it happens too often.
class AppAnalitycsSendEventProvider : public IAnalyticsSendEventProvider
{
public:
    explicit AppAnalitycsSendEventProvider(IAppMetrics& metrics) : _metrics(metrics) {}

    void SendEvent(const std::string& eventName, const Json& parameters) override;

private:
    IAppMetrics& _metrics;
};
