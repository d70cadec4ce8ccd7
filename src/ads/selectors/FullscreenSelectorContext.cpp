#include "ads/selectors/FullscreenSelectorContext.h"

#include "ads/kernel/AdWorld.h"
#include "ads/providers/AdStateContext.h"
#include "ads/providers/LoadStateContext.h"
#include "base/random/Picks.h"
#include "engine/frame/Clocks.h"

FullscreenProviderContext::FullscreenProviderContext(
    const Clocks& clocks, std::unique_ptr<FullscreenAdProvider> provider,
    const FullscreenSelectorConfiguration& selectorConfiguration)
    : _clocks(clocks),
      _provider(std::move(provider)),
      _setRevenueCommand(_provider->ExtraData(), selectorConfiguration.Revenue)
{
}

Task<> FullscreenProviderContext::Initialize(FullscreenConfiguration configuration)
{
    _adUnit = configuration.AdUnit();
    if (configuration.LoadConfiguration)
        _loadTimeouts = configuration.LoadConfiguration->LoadTimeouts.value_or(std::vector<double>());
    _provider->LoadService()->DisableAutoCache();
    return _provider->Initialize(std::move(configuration));
}

Task<> FullscreenProviderContext::Dispose()
{
    _provider->AdInvalidated.Clear();
    co_await IgnoreErrors(_setRevenueCommand.Clear());
    co_await _provider->Dispose();
}

void FullscreenProviderContext::OnFailure()
{
    ++_failures;
    _retryTime = _clocks.RealTime() + (_loadTimeouts.empty() ? 0 : EntryForAttempt(_loadTimeouts, _failures));
}

void FullscreenProviderContext::OnShow()
{
    _failures = 0;
    _retryTime = 0;
}

bool FullscreenProviderContext::HasRequestInFlight() const
{
    const auto load = _provider->GetContext<LoadStateContext>();
    return load && load->IsRequestInFlight;
}

bool FullscreenProviderContext::IsPermanentlyInvalid() const
{
    return CheckInvalidAdUnitErrorCodeCommand::Execute(TryGetErrorCode());
}

std::optional<int> FullscreenProviderContext::TryGetErrorCode() const
{
    const auto ad = _provider->GetContext<AdStateContext>();
    return ad ? ad->ErrorCode() : std::nullopt;
}

std::optional<Decimal> FullscreenProviderContext::TryGetLoadedRevenue() const
{
    const auto ad = _provider->GetContext<AdStateContext>();
    if (!ad || !ad->adInfoDto)
        return {};
    return ad->adInfoDto->Revenue > 0 ? ad->adInfoDto->Revenue : _requestedRevenue;
}

Task<> FullscreenProviderContext::RequestRevenue(Decimal revenue, CancelToken token)
{
    _requestedRevenue = revenue;
    return _setRevenueCommand.Execute(revenue, token);
}

FullscreenSelectorContext::FullscreenSelectorContext(AdWorld& world, FullscreenCompositor compositor)
    : _world(world),
      _compositor(std::move(compositor))
{
}

Task<> FullscreenSelectorContext::Initialize(
    FullscreenSelectorConfiguration selector, std::vector<FullscreenConfiguration> units)
{
    std::vector<FullscreenProviderContext*> providers;
    for (const FullscreenConfiguration& configuration : units)
    {
        auto& unit =
            *_units.emplace_back(std::make_unique<FullscreenProviderContext>(_world.Time, _compositor(), selector));
        co_await unit.Initialize(configuration);
        unit.Provider().AdInvalidated.Add(
            this,
            [&unit](FullscreenSelectorContext& self)
            {
                unit.OnFailure();
                self.AdInvalidated();
            });
        providers.push_back(&unit);
    }
    ShuffleNonAlloc(providers, _world.RandomSource);
    _providers = providers;
}

Task<> FullscreenSelectorContext::DisposeAsync()
{
    for (FullscreenProviderContext* unit : std::exchange(_providers, {}))
        co_await unit->Dispose();
}

bool FullscreenSelectorContext::HasReady() const
{
    return TryGetProvider(&FullscreenProviderContext::IsReady) != nullptr;
}

FullscreenProviderContext* FullscreenSelectorContext::TryGetProvider(
    const std::function<bool(const FullscreenProviderContext&)>& filter) const
{
    for (FullscreenProviderContext* unit : _providers)
        if (filter(*unit))
            return unit;
    return nullptr;
}

FullscreenProviderContext* FullscreenSelectorContext::GetProviderForLoad() const
{
    FullscreenProviderContext* next = nullptr;
    for (FullscreenProviderContext* unit : _providers)
        if (!unit->IsReady() && !unit->IsShowing() && !unit->IsPermanentlyInvalid() &&
            (!next || unit->RetryTime() < next->RetryTime()))
            next = unit;
    return next;
}

FullscreenProviderContext* FullscreenSelectorContext::TryGetReadyWithMaxRevenue() const
{
    FullscreenProviderContext* best = nullptr;
    std::optional<Decimal> bestRevenue;
    for (FullscreenProviderContext* unit : _providers)
    {
        const std::optional<Decimal> revenue = unit->IsReady() ? unit->TryGetLoadedRevenue() : std::nullopt;
        if (revenue > bestRevenue)
        {
            best = unit;
            bestRevenue = revenue;
        }
    }
    return best;
}
