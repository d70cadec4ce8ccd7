#include "ads/selectors/MultiFullscreenAdSelector.h"

#include "ads/kernel/AdWorld.h"

MultiFullscreenAdSelector::MultiFullscreenAdSelector(AdWorld& world, FullscreenCompositor compositor)
    : _context(world, std::move(compositor)),
      _orchestrator(world, _context, _revenueProvider),
      _loadService(*this)
{
    _context.AdInvalidated.Add(this, &MultiFullscreenAdSelector::EnsureSearch);
}

Task<> MultiFullscreenAdSelector::Initialize(
    FullscreenSelectorConfiguration configuration, std::vector<FullscreenConfiguration> units)
{
    co_await _context.Initialize(configuration, units);
    _revenueProvider.Initialize(configuration);
    _orchestrator.Initialize(configuration);
    _isInitialized = true;
    EnsureSearch();
}

FullscreenStates MultiFullscreenAdSelector::State()
{
    if (_isDisplaying)
        return FullscreenStates::Showing;
    return _context.HasReady() ? FullscreenStates::Ready : FullscreenStates::Initialized;
}

Task<AdShowResult> MultiFullscreenAdSelector::Show(std::string placement)
{
    FullscreenProviderContext* unit = _isDisplaying ? nullptr : _context.TryGetReadyWithMaxRevenue();
    if (!unit)
    {
        EnsureSearch();
        co_return NoReadyShowResult();
    }

    const Decimal shownRevenue = *unit->TryGetLoadedRevenue();
    unit->OnShow();
    _isDisplaying = true;
    StopLoading();
    AdShowResult result = ShowFailureResult();
    try
    {
        result = co_await unit->Provider().Show(placement);
    }
    catch (const std::exception&)
    {
        // The caller gets the failure, and the search goes on.
    }
    _isDisplaying = false;

    if (!_isLoadingDisabled)
        NextSearch(shownRevenue, _nextSearchCts.emplace().Token());
    co_return result;
}

Task<> MultiFullscreenAdSelector::Dispose()
{
    DisableLoading();
    co_await _orchestrator.TryGetSearchTask();
    co_await _context.DisposeAsync();
}

void MultiFullscreenAdSelector::DisableLoading()
{
    _isLoadingDisabled = true;
    StopLoading();
}

void MultiFullscreenAdSelector::StopLoading()
{
    CancelNextSearch();
    _orchestrator.StopSearch();
}

void MultiFullscreenAdSelector::CancelNextSearch()
{
    if (auto nextSearch = std::exchange(_nextSearchCts, std::nullopt))
        nextSearch->Cancel();
}

void MultiFullscreenAdSelector::EnsureSearch()
{
    if (_isInitialized && !_isLoadingDisabled && !_isDisplaying && !_nextSearchCts && !_orchestrator.IsSearching())
        StartSearchAbove(0);
}

Task<> MultiFullscreenAdSelector::NextSearch(Decimal shownRevenue, CancelToken token)
{
    co_await _orchestrator.TryGetSearchTask().With(token);
    _nextSearchCts.reset();
    // A single ad unit has to beat its own last price.
    StartSearchAbove(_context.ProviderCount() < 2 ? shownRevenue : Decimal());
}

void MultiFullscreenAdSelector::StartSearchAbove(Decimal revenue)
{
    const FullscreenProviderContext* best = _context.TryGetReadyWithMaxRevenue();
    _revenueProvider.SetBaseRevenue(best ? *best->TryGetLoadedRevenue() : revenue);
    _orchestrator.StartSearch();
}
