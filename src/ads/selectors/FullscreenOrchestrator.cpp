#include "ads/selectors/FullscreenOrchestrator.h"

#include "ads/kernel/AdWorld.h"
#include "ads/kernel/Timeouts.h"
#include "engine/frame/Wait.h"

FullscreenOrchestrator::FullscreenOrchestrator(
    AdWorld& world, FullscreenSelectorContext& context, FullscreenRevenueProvider& algorithm)
    : _world(world),
      _context(context),
      _algorithm(algorithm)
{
}

void FullscreenOrchestrator::Initialize(const FullscreenSelectorConfiguration& configuration)
{
    _maxAttempts = configuration.MaxAttempts;
    _timeoutBeforeLoad = configuration.LoadTimeout;
}

void FullscreenOrchestrator::StartSearch()
{
    _algorithm.ResetAttempt();
    StopSearch();
    _loadCts = CancelSource();
    _isSearching = true;
    RunSearch(++_searchVersion, _loadCts.Token());
}

void FullscreenOrchestrator::StopSearch()
{
    _loadCts.Cancel();
    _isSearching = false;
}

Task<> FullscreenOrchestrator::RunSearch(int version, CancelToken token)
{
    co_await IgnoreErrors(Load(token));
    if (version == _searchVersion)
        _isSearching = false;
}

Task<> FullscreenOrchestrator::Load(CancelToken token)
{
    while (!token.IsCancelled())
    {
        const bool hasReady = _context.HasReady();
        FullscreenProviderContext* unit = _context.GetProviderForLoad();
        if (!unit || (hasReady && IsMaxAttemptReached()))
            co_return;
        if (IsMaxAttemptReached())
            _algorithm.Reset();
        const double delay = std::max(unit->RetryTime() - _world.Time.RealTime(), hasReady ? _timeoutBeforeLoad : 0);
        co_await TimeoutCommandVoid(_world, delay).Execute(token);
        co_await InternalLoadTask(*unit, token);
    }
}

// However the request ends, the ad unit must not go on loading by itself.
Task<> FullscreenOrchestrator::InternalLoadTask(FullscreenProviderContext& unit, CancelToken token)
{
    const CompletionSource<> loading;
    _loadingTask = loading;
    const Task<> requesting = RequestUntilLoaded(unit, token);
    co_await WhenAny(requesting);
    if (_loadingTask && _loadingTask->GetTask().State() == loading.GetTask().State())
    {
        _loadingTask.reset();
        unit.Provider().LoadService()->StopLoad();
        unit.Provider().LoadService()->DisableAutoCache();
    }
    loading.SetResult();
    co_await requesting;
}

// Repeats the request until the ad unit has an ad, or until the floor no longer falls and a repeat would be pointless.
Task<> FullscreenOrchestrator::RequestUntilLoaded(FullscreenProviderContext& unit, CancelToken token)
{
    co_await unit.Provider().LoadService()->PrepareNewSearchSession(token);
    // A request left over from an earlier search was sent with an older floor, so its failure does not count.
    bool awaitsInFlightRequest = unit.HasRequestInFlight();
    if (!awaitsInFlightRequest && !unit.IsReady())
        StartBidfloorSession(unit);

    bool isFloorLower = true;
    while (isFloorLower)
    {
        const Task<bool> request = awaitsInFlightRequest ? AwaitRequestInFlight(unit, token) : AwaitLoad(unit, token);
        const bool hasAd = co_await request;
        token.ThrowIfCancelled();
        // A blocked ad does not count.
        if (hasAd && unit.IsReady())
            co_return _algorithm.SetBaseRevenue(unit.TryGetLoadedRevenue().value_or(Decimal()));
        if (unit.IsPermanentlyInvalid())
            co_return;

        if (std::exchange(awaitsInFlightRequest, false))
            StartBidfloorSession(unit);
        else
        {
            const int attempt = _algorithm.Attempt();
            if (CheckLoadErrorCodeCommand::Execute(unit.TryGetErrorCode()))
                _algorithm.IncrementAttempt();
            isFloorLower = _algorithm.Attempt() > attempt && !IsMaxAttemptReached();
        }
        co_await Wait::NextFrame(token);
    }
    unit.OnFailure();
}

Task<bool> FullscreenOrchestrator::AwaitRequestInFlight(FullscreenProviderContext& unit, CancelToken token)
{
    const std::optional<AdLoadResult> result = co_await unit.Provider().LoadService()->AwaitResult(token);
    co_return result && result->IsSuccess();
}

Task<bool> FullscreenOrchestrator::AwaitLoad(FullscreenProviderContext& unit, CancelToken token)
{
    if (unit.IsReady())
        co_return true;
    const Decimal target = _algorithm.GetTargetRevenue();
    AttachBidfloorSnapshot(unit, target);
    co_await unit.RequestRevenue(target, token);

    // Start waiting first, so that a quick answer is not missed.
    const Task<bool> answer = AwaitRequestInFlight(unit, token);
    unit.Provider().LoadService()->StartLoad();
    co_return co_await answer;
}

void FullscreenOrchestrator::StartBidfloorSession(FullscreenProviderContext& unit)
{
    BidfloorContextFiller& bidfloor = *unit.Provider().Bidfloor();
    bidfloor.Reset();
    if (_algorithm.IsBidfloorActive())
        bidfloor.StartSearch();
}

void FullscreenOrchestrator::AttachBidfloorSnapshot(FullscreenProviderContext& unit, Decimal target)
{
    unit.Provider().Bidfloor()->AttachSnapshot(
        {_algorithm.IsBidfloorActive(), _algorithm.BaseRevenue(), target, _algorithm.Attempt(), BidfloorType::Multi});
}
