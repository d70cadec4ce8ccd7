#pragma once

#include "ads/contract/MediationContract.h"
#include "ads/providers/AdLoadResult.h"

class Clocks;

// Watches a banner that the mediation service refreshes by itself. If a refresh fails while the banner is hidden, or
// right after it was shown, the banner is revived: the library loads it once itself.
class BannerAutoRefreshGuard : public Object
{
public:
    BannerAutoRefreshGuard(
        const Clocks& clocks, std::function<HandlerPtr<AdLoadResult>()> loadEventsFactory,
        std::unique_ptr<IBannerSetAutoRefreshCommand> setAutoRefresh, std::unique_ptr<IBannerLoadCommand> loadCommand,
        double showGrace);
    ~BannerAutoRefreshGuard() override { Retire(); }

    // The next show has to go through Revive.
    bool IsReviveRequested() const { return _isReviveRequested; }

    void OnCreated();
    void OnShown(bool isRevived);
    void OnHidden();
    // Loads and shows the banner while the service's own refresh is switched off. The function may be empty.
    Task<> Revive(std::function<Task<>()> show);
    void Dispose() { _watching.Cancel(); }

private:
    Task<> Watch();
    void OnLoadResult(const AdLoadResult& result);
    Task<> LoadAndShow(std::function<Task<>()> show);

    const Clocks& _clocks;
    std::function<HandlerPtr<AdLoadResult>()> _loadEventsFactory;
    std::unique_ptr<IBannerSetAutoRefreshCommand> _setAutoRefresh;
    std::unique_ptr<IBannerLoadCommand> _loadCommand;
    const double _showGrace;
    CancelSource _watching;
    std::optional<double> _graceEndsAt;
    bool _isWatching = false;
    bool _isShown = false;
    bool _isReviveRequested = false;
};
