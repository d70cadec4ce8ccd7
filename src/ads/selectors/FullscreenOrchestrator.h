#pragma once

#include "ads/selectors/FullscreenRevenueProvider.h"
#include "ads/selectors/FullscreenSelectorContext.h"

// Searches for ads, unit after unit: each request without an ad lowers the floor, and each ad that is found sets the
// price that the next unit has to beat. A unit that was asked in vain rests for a while. One search runs at a time.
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
    // Ends when the unit that is being asked has been put to rest; at once when there is none.
    Task<> TryGetSearchTask() const { return _loadingTask ? _loadingTask->GetTask() : Task<>::From(); }

private:
    bool IsMaxAttemptReached() const { return _algorithm.Attempt() >= _maxAttempts; }
    Task<> RunSearch(int version, CancelToken token);
    Task<> Load(CancelToken token);
    Task<> InternalLoadTask(FullscreenProviderContext& unit, CancelToken token);
    Task<> AskUntilAnswered(FullscreenProviderContext& unit, CancelToken token);
    // Each answers whether the unit has an ad then.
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
