#pragma once

#include "base/events/Callback.h"
#include "game/analytics/aggregators/IAnalyticsAggregator.h"

#include <set>

// Passes each call to its providers in their order. One that fails does not keep the call from the others and is
// logged once; one whose start fails is left out.
class AnalyticsAggregator : public Object, public IAnalyticsAggregator
{
public:
    explicit AnalyticsAggregator(std::vector<IAnalyticsProvider*> providers) : _providers(std::move(providers)) {}

    void AddProviders(const std::vector<IAnalyticsProvider*>& providers);
    // Hears how far the start is, from 0 to 1.
    void SetInitializationProgressCallback(Callback<float> callback) { _onProgress = std::move(callback); }

    // Calls are lost until it has ended.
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
