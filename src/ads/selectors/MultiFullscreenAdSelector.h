#pragma once

#include "ads/selectors/FullscreenOrchestrator.h"
#include "ads/selectors/SelectorLoadService.h"

// Serves a format with several ad units that compete: it shows the dearest ad that is ready, and searches on.
class MultiFullscreenAdSelector : public Object, public IFullscreenAdProvider, public ISelectorLoadControl
{
public:
    MultiFullscreenAdSelector(AdWorld& world, FullscreenCompositor compositor);
    ~MultiFullscreenAdSelector() override { Retire(); }

    // Begins the first search.
    Task<> Initialize(FullscreenSelectorConfiguration configuration, std::vector<FullscreenConfiguration> units);

    FullscreenStates State() override;
    Task<AdShowResult> Show(std::string placement) override;
    bool IsReady() override { return !_isDisplaying && _context.HasReady(); }
    ILoadService* LoadService() override { return &_loadService; }
    // Each unit has its own.
    BidfloorContextFiller* Bidfloor() override { return nullptr; }
    Task<> Dispose() override;

    bool IsLoadingDisabled() const { return _isLoadingDisabled; }
    void DisableLoading() override;
    void StartLoading() override { EnsureSearch(); }
    void StopLoading() override;

private:
    void EnsureSearch();
    Task<> NextSearch(Decimal shownRevenue, CancelToken token);
    void CancelNextSearch();
    // The best ad that is ready sets the floor; without one the given price does, and 0 is none.
    void StartSearchAbove(Decimal revenue);

    FullscreenSelectorContext _context;
    FullscreenRevenueProvider _revenueProvider;
    FullscreenOrchestrator _orchestrator;
    SelectorLoadService _loadService;
    // From the end of a show until the search after it has begun.
    std::optional<CancelSource> _nextSearchCts;
    bool _isInitialized = false;
    bool _isLoadingDisabled = false;
    bool _isDisplaying = false;
};
