#pragma once

#include "base/events/Callback.h"
#include "game/analytics/aggregators/IAnalyticsAggregator.h"

#include <set>

// Passes each call to all providers in order. A provider that throws does not affect the others and is logged only
// once. A provider that fails to start is removed.
class AnalyticsAggregator : public Object, public IAnalyticsAggregator
{
public:
    explicit AnalyticsAggregator(std::vector<IAnalyticsProvider*> providers) : _providers(std::move(providers)) {}

    void AddProviders(const std::vector<IAnalyticsProvider*>& providers);
    // The callback receives the progress of Initialize, from 0 to 1.
    void SetInitializationProgressCallback(Callback<float> callback) { _onProgress = std::move(callback); }

    // Calls are dropped until this has finished.
    void Initialize() override;
    void Track(const AnalyticsCall& call) override;
    IAnalyticsProvider* FindProvider(TypeId type) const override;

private:
    void TrackProfileId(const std::string& id);

    std::vector<IAnalyticsProvider*> _providers;
    std::set<const IAnalyticsProvider*> _failed;
    Callback<float> _onProgress;
    bool _isInitialized = false;
};
