#pragma once

#include "ads/fullscreen/SingleFullscreenAdProvider.h"
#include "ads/selectors/SetRevenueCommand.h"

class AdWorld;

// One of the competing ad units. It never loads by itself: only a search does that.
class FullscreenProviderContext : public Object
{
public:
    FullscreenProviderContext(
        const Clocks& clocks, std::unique_ptr<FullscreenAdProvider> provider,
        const FullscreenSelectorConfiguration& selectorConfiguration);

    Task<> Initialize(FullscreenConfiguration configuration);
    Task<> Dispose();

    // Makes the ad unit pause. How long depends on the number of its failures since its last show.
    void OnFailure();
    void OnShow();
    // The real time at which the pause ends; 0 if the unit has not failed since its last show.
    double RetryTime() const { return _retryTime; }

    FullscreenAdProvider& Provider() const { return *_provider; }
    const std::string& AdUnit() const { return _adUnit; }
    std::string ToString() const { return "[" + _adUnit + "]"; }

    bool IsReady() const { return _provider->IsReady(); }
    bool IsShowing() const { return _provider->State() == FullscreenStates::Showing; }
    bool HasRequestInFlight() const;
    // True if the service has rejected the ad unit.
    bool IsPermanentlyInvalid() const;
    std::optional<int> TryGetErrorCode() const;
    // The price of the loaded ad, or the requested floor if the ad came without a price.
    std::optional<Decimal> TryGetLoadedRevenue() const;

    // Sends the floor of the next request.
    Task<> RequestRevenue(Decimal revenue, CancelToken token);

private:
    const Clocks& _clocks;
    std::unique_ptr<FullscreenAdProvider> _provider;
    SetRevenueCommand _setRevenueCommand;
    std::string _adUnit;
    std::vector<double> _loadTimeouts;
    int _failures = 0;
    double _retryTime = 0;
    Decimal _requestedRevenue;
};

// The ad units of one selector. Their order is random, but stays the same after Initialize.
class FullscreenSelectorContext : public Object
{
public:
    FullscreenSelectorContext(AdWorld& world, FullscreenCompositor compositor);

    // Raised when an ad unit has discarded its ready ad.
    Event<> AdInvalidated;

    Task<> Initialize(FullscreenSelectorConfiguration selector, std::vector<FullscreenConfiguration> units);
    Task<> DisposeAsync();

    int ProviderCount() const { return int(_providers.size()); }
    bool HasReady() const;
    // Returns the first ad unit that passes the filter, or null.
    FullscreenProviderContext* TryGetProvider(
        const std::function<bool(const FullscreenProviderContext&)>& filter) const;
    // Of the ad units that have no ad but could load one, returns the one whose pause ends first, so that each gets its
    // turn. Null if there is none.
    FullscreenProviderContext* GetProviderForLoad() const;
    // If prices are equal, returns the earlier unit; null if no ad is ready.
    FullscreenProviderContext* TryGetReadyWithMaxRevenue() const;

private:
    AdWorld& _world;
    FullscreenCompositor _compositor;
    // Kept even after DisposeAsync, because one of them may have caused it.
    std::vector<std::unique_ptr<FullscreenProviderContext>> _units;
    std::vector<FullscreenProviderContext*> _providers;
};
