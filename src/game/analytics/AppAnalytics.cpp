#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "bi/IBiAnalytics.h"
#include "game/analytics/aggregators/AnalyticsAggregator.h"
#include "game/analytics/aggregators/AnalyticsCache.h"
#include "game/analytics/aggregators/LoggingAnalyticsAggregatorWrapper.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/attribution/ConversionDataTracker.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/providers/AppMetricaAnalyticsProvider.h"
#include "game/analytics/providers/AppsFlyerAnalyticsProvider.h"
#include "game/analytics/providers/BiAnalyticsProvider.h"
#include "game/analytics/providers/FirebaseAnalyticsProvider.h"
#include "game/analytics/ReportGuard.h"
#include "kit/player/PlayerSettings.h"

// Where reports go: into the cache until Initialize, then to the providers, through the log if logging is switched on.
class AnalyticsRoute
{
public:
    AnalyticsCache Cache;
    std::optional<AnalyticsAggregator> Providers;
    std::optional<LoggingAnalyticsAggregatorWrapper> Log;
    IAnalyticsAggregator* Current = &Cache;
    ReportGuard Guard{"report"};
};

AppAnalytics::AppAnalytics()
    : _route(std::make_unique<AnalyticsRoute>()),
      _earlyTestProperties(std::make_unique<AnalyticsMap>())
{
}

AppAnalytics::~AppAnalytics() = default;

void AppAnalytics::Initialize()
{
    if (_route->Providers)
        return;
    AnalyticsAggregator& providers = _route->Providers.emplace(std::vector<IAnalyticsProvider*>());
    IAnalyticsAggregator* target = &providers;
    Guard([&] { providers.AddProviders(Services().GetAll<IAnalyticsProvider>()); });
    Guard([&] { providers.AddProviders({&Services().Get<BiAnalyticsProvider>()}); });
    providers.Initialize();
    Guard(
        [&]
        {
            if (Services().Get<AnalyticsPlayerSettings>().IsLogAnalytics)
                target = &_route->Log.emplace(providers, true);
        });
    Guard([&] { _route->Cache.Flush(*target); });
    _route->Current = target;

    if (AppsFlyerAnalyticsProvider* attribution = GetAppsFlyer())
        attribution->OnAppsFlyerIdRequested.Add(this, &AppAnalytics::ResendEarlyTestPropertiesToAppMetrica);
    Guard([&] { Services().Get<ConversionDataTracker>().ProcessConversionData(); });
}

void AppAnalytics::TrackEvent(const std::string& name)
{
    Send(AnalyticsCall::Event(name));
}

void AppAnalytics::TrackEvent(const std::string& name, const std::string& key, const std::string& value)
{
    Send(AnalyticsCall::Event(name, key, value));
}

void AppAnalytics::TrackEvent(const std::string& name, const std::string& key, int value)
{
    Send(AnalyticsCall::Event(name, key, value));
}

void AppAnalytics::TrackEvent(const std::string& name, AnalyticsMap parameters)
{
    Send(AnalyticsCall::Event(name, std::move(parameters)));
}

void AppAnalytics::TrackProperty(const std::string& name, const std::string& value)
{
    Send(AnalyticsCall::Property(name, value));
}

void AppAnalytics::TrackProperty(const std::string& name, const char* value)
{
    Send(AnalyticsCall::Property(name, value));
}

void AppAnalytics::TrackProperty(const std::string& name, int value)
{
    Send(AnalyticsCall::Property(name, value));
}

void AppAnalytics::TrackProperty(const std::string& name, bool value)
{
    Send(AnalyticsCall::Property(name, value));
}

void AppAnalytics::TrackPropertyCounter(const std::string& name, int delta)
{
    Send(AnalyticsCall::PropertyCounter(name, delta));
}

void AppAnalytics::TrackSystemProperty(const std::string& name, const std::string& value)
{
    TrackProperty(name, value);
}

void AppAnalytics::TrackEventTargeted(const std::string& name, std::vector<TypeId> types)
{
    Send(AnalyticsCall::Event(name).For(std::move(types)));
}

void AppAnalytics::TrackEventTargeted(
    const std::string& name, const std::string& key, const std::string& value, std::vector<TypeId> types)
{
    Send(AnalyticsCall::Event(name, key, value).For(std::move(types)));
}

void AppAnalytics::TrackEventTargeted(
    const std::string& name, const std::string& key, int value, std::vector<TypeId> types)
{
    Send(AnalyticsCall::Event(name, key, value).For(std::move(types)));
}

void AppAnalytics::TrackEventTargeted(const std::string& name, AnalyticsMap parameters, std::vector<TypeId> types)
{
    Send(AnalyticsCall::Event(name, std::move(parameters)).For(std::move(types)));
}

void AppAnalytics::TrackAppMetricaEvent(const std::string& name, AnalyticsMap parameters)
{
    SendTo(TypeIdOf<AppMetricaAnalyticsProvider>(), AnalyticsCall::Event(name, std::move(parameters)));
}

void AppAnalytics::TrackAppsFlyerEvent(const std::string& name, AnalyticsMap parameters)
{
    SendTo(TypeIdOf<AppsFlyerAnalyticsProvider>(), AnalyticsCall::Event(name, std::move(parameters)));
}

void AppAnalytics::TrackFirebaseEvent(const std::string& name, AnalyticsMap parameters)
{
    SendTo(TypeIdOf<FirebaseAnalyticsProvider>(), AnalyticsCall::Event(name, std::move(parameters)));
}

AppMetricaAnalyticsProvider* AppAnalytics::GetAppMetrica() const
{
    return _route->Current->GetAnalyticsProvider<AppMetricaAnalyticsProvider>();
}

AppsFlyerAnalyticsProvider* AppAnalytics::GetAppsFlyer() const
{
    return _route->Current->GetAnalyticsProvider<AppsFlyerAnalyticsProvider>();
}

FirebaseAnalyticsProvider* AppAnalytics::GetFirebase() const
{
    return _route->Current->GetAnalyticsProvider<FirebaseAnalyticsProvider>();
}

BiAnalyticsProvider* AppAnalytics::GetBiAnalytics() const
{
    return _route->Current->GetAnalyticsProvider<BiAnalyticsProvider>();
}

std::string AppAnalytics::GetMediaSource()
{
    std::string source;
    Guard([&] { source = Services().Get<AnalyticsPlayerSettings>().MediaSource; });
    return source.empty() || source == "unknown" ? "empty" : source;
}

void AppAnalytics::ResendEarlyTestPropertiesToAppMetrica()
{
    for (const auto& [keyword, value] : *_earlyTestProperties)
        SendTo(TypeIdOf<AppMetricaAnalyticsProvider>(), AnalyticsCall::Property(keyword, value));
}

void AppAnalytics::Send(const AnalyticsCall& call)
{
    OnReport(call);
    Guard([&] { _route->Current->Track(call); });
}

void AppAnalytics::SendTo(TypeId provider, AnalyticsCall call)
{
    if (!_route->Current->FindProvider(provider))
        return;
    const AnalyticsCall targeted = std::move(call).For({provider});
    OnReport(targeted);
    _route->Providers->Track(targeted);
}

void AppAnalytics::Guard(const std::function<void()>& report)
{
    _route->Guard(report);
}

void AppAnalytics::SetAbTestGroup(const std::string& group)
{
    Guard(
        [&]
        {
            if (auto* client = Services().TryGet<Bi::IBiAnalytics>())
                client->SetAbTestGroup(group);
        });
}

Container& AppAnalytics::Services() const
{
    if (!_services)
        throw InvalidState("the services that this report reads are not there");
    return *_services;
}

BiAnalyticsHelper* AppAnalytics::FindBiHelper() const
{
    return _services ? _services->TryGet<BiAnalyticsHelper>() : nullptr;
}

PlayerSettings& AppAnalytics::Player() const
{
    return Services().Get<PlayerSettings>();
}

std::string AppAnalytics::Locale() const
{
    return Player().LocaleName;
}

int AppAnalytics::Level() const
{
    return Player().TotalLevelId;
}
