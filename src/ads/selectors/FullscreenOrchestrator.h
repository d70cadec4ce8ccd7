#pragma once

#include "ads/selectors/FullscreenRevenueProvider.h"
#include "ads/selectors/FullscreenSelectorContext.h"

// Searches for ads, one ad unit after the other. Each request without an ad lowers the floor, and each ad found sets
// the price that the next unit has to beat. A unit without success pauses for a while. Only one search runs at a time.
class FullscreenOrchestrator : public Object
{
public:
    FullscreenOrchestrator(AdWorld& world, FullscreenSelectorContext& context, FullscreenRevenueProvider& algorithm);
    ~FullscreenOrchestrator() override { Retire(); }

    void Initialize(const FullscreenSelectorConfiguration& configuration);

    bool IsSearching() const { return _isSearching; }
    // Replaces a running one.
    void StartSearch();
    void StopSearch();
    // Completes when the current ad unit has been stopped; immediately if there is none.
    Task<> TryGetSearchTask() const { return _loadingTask ? _loadingTask->GetTask() : Task<>::From(); }

private:
    bool IsMaxAttemptReached() const { return _algorithm.Attempt() >= _maxAttempts; }
    Task<> RunSearch(int version, CancelToken token);
    Task<> Load(CancelToken token);
    Task<> InternalLoadTask(FullscreenProviderContext& unit, CancelToken token);
    Task<> RequestUntilLoaded(FullscreenProviderContext& unit, CancelToken token);
    // Both return whether the ad unit has an ad afterwards.
    Task<bool> AwaitRequestInFlight(FullscreenProviderContext& unit, CancelToken token);
    Task<bool> AwaitLoad(FullscreenProviderContext& unit, CancelToken token);
    void StartBidfloorSession(FullscreenProviderContext& unit);
    void AttachBidfloorSnapshot(FullscreenProviderContext& unit, Decimal target);

    AdWorld& _world;
    FullscreenSelectorContext& _context;
    FullscreenRevenueProvider& _algorithm;
    int _maxAttempts = 0;
    double _timeoutBeforeLoad = 0;
    CancelSource _loadCts;
    std::optional<CompletionSource<>> _loadingTask;
    int _searchVersion = 0;
    bool _isSearching = false;
};
