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

    // Asked in vain, it rests for as long as its configuration wants after so many failures since its last show.
    void OnFailure();
    void OnShow();
    // In real time; 0 when it has not failed since its last show.
    double RestsUntil() const { return _restsUntil; }

    FullscreenAdProvider& Provider() const { return *_provider; }
    const std::string& AdUnit() const { return _adUnit; }
    std::string ToString() const { return "[" + _adUnit + "]"; }

    bool IsReady() const { return _provider->IsReady(); }
    bool IsShowing() const { return _provider->State() == FullscreenStates::Showing; }
    bool HasRequestInFlight() const;
    // The service has rejected it.
    bool IsPermanentlyInvalid() const;
    std::optional<int> TryGetErrorCode() const;
    // The price of its ad; of one without a price, the floor that it came for.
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
    double _restsUntil = 0;
    Decimal _requestedRevenue;
};

// The units of one selector, in the order in which they are asked: by chance, and then for good.
class FullscreenSelectorContext : public Object
{
public:
    FullscreenSelectorContext(AdWorld& world, FullscreenCompositor compositor);

    // A unit has thrown its ready ad away.
    Event<> AdInvalidated;

    Task<> Initialize(FullscreenSelectorConfiguration selector, std::vector<FullscreenConfiguration> units);
    Task<> DisposeAsync();

    int ProviderCount() const { return int(_providers.size()); }
    bool HasReady() const;
    // The first that passes; null when there is none.
    FullscreenProviderContext* TryGetProvider(
        const std::function<bool(const FullscreenProviderContext&)>& filter) const;
    // Of those that lack an ad and could get one, that whose rest ends first, so that none starves the others; null
    // when there is none.
    FullscreenProviderContext* GetProviderForLoad() const;
    // Of equal prices the earlier; null when no ad is ready.
    FullscreenProviderContext* TryGetReadyWithMaxRevenue() const;

private:
    AdWorld& _world;
    FullscreenCompositor _compositor;
    // They outlive their disposal, which one of them may have caused.
    std::vector<std::unique_ptr<FullscreenProviderContext>> _units;
    std::vector<FullscreenProviderContext*> _providers;
};
