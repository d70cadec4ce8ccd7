#pragma once

#include "ads/selectors/FullscreenOrchestrator.h"
#include "ads/selectors/SelectorLoadService.h"

// Serves a format with several competing ad units: shows the ready ad with the highest price, and keeps searching.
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
    // The best ready ad sets the price to beat. Without one the given price does; 0 means that no price is known.
    void StartSearchAbove(Decimal revenue);

    FullscreenSelectorContext _context;
    FullscreenRevenueProvider _revenueProvider;
    FullscreenOrchestrator _orchestrator;
    SelectorLoadService _loadService;
    // Set from the end of a show until the next search has started.
    std::optional<CancelSource> _nextSearchCts;
    bool _isInitialized = false;
    bool _isLoadingDisabled = false;
    bool _isDisplaying = false;
};
