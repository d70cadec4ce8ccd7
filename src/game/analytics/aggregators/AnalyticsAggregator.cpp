#include "game/analytics/aggregators/AnalyticsAggregator.h"

#include "game/analytics/providers/AppsFlyerAnalyticsProvider.h"

void AnalyticsAggregator::AddProviders(const std::vector<IAnalyticsProvider*>& providers)
{
    _providers.insert(_providers.end(), providers.begin(), providers.end());
}

void AnalyticsAggregator::Initialize()
{
    if (auto* attribution = GetAnalyticsProvider<AppsFlyerAnalyticsProvider>())
        attribution->OnAppsFlyerIdRequested.Add(this, &AnalyticsAggregator::TrackProfileId);
    _onProgress(0.f);
    std::vector<IAnalyticsProvider*> started;
    for (size_t index = 0; index < _providers.size(); ++index)
    {
        IAnalyticsProvider* provider = _providers[index];
        if (Guarded(provider->Class()->Name, [&] { provider->Initialize(); }))
            started.push_back(provider);
        _onProgress(float(index + 1) / float(_providers.size()));
    }
    _providers = std::move(started);
    _isInitialized = true;
    _onProgress(1.f);
}

void AnalyticsAggregator::Track(const AnalyticsCall& call)
{
    if (!_isInitialized)
        return;
    for (IAnalyticsProvider* provider : _providers)
    {
        try
        {
            if (call.IsFor(*provider))
                call.DispatchTo(*provider);
        }
        catch (...)
        {
            if (_failed.insert(provider).second)
                ExceptionLog::Write(provider->Class()->Name, std::current_exception());
        }
    }
}

IAnalyticsProvider* AnalyticsAggregator::FindProvider(TypeId type) const
{
    for (IAnalyticsProvider* provider : _providers)
        if (provider->Class() == type)
            return provider;
    return nullptr;
}

void AnalyticsAggregator::TrackProfileId(const std::string& id)
{
    Track(AnalyticsCall::ProfileId(id));
}
