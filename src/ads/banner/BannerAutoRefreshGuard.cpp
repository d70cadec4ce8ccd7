#include "ads/banner/BannerAutoRefreshGuard.h"

#include "engine/frame/Clocks.h"

BannerAutoRefreshGuard::BannerAutoRefreshGuard(
    const Clocks& clocks, std::function<HandlerPtr<AdLoadResult>()> loadEventsFactory,
    std::unique_ptr<IBannerSetAutoRefreshCommand> setAutoRefresh, std::unique_ptr<IBannerLoadCommand> loadCommand,
    double showGrace)
    : _clocks(clocks),
      _loadEventsFactory(std::move(loadEventsFactory)),
      _setAutoRefresh(std::move(setAutoRefresh)),
      _loadCommand(std::move(loadCommand)),
      _showGrace(showGrace)
{
}

void BannerAutoRefreshGuard::OnCreated()
{
    if (_watching.IsCancelled())
        return;
    _isReviveRequested = false;
    _graceEndsAt.reset();
    if (!std::exchange(_isWatching, true))
        IgnoreErrors(Watch());
}

void BannerAutoRefreshGuard::OnShown(bool isRevived)
{
    _isShown = true;
    _graceEndsAt = isRevived ? std::nullopt : std::optional(_clocks.RealTime() + _showGrace);
}

void BannerAutoRefreshGuard::OnHidden()
{
    _isShown = false;
    _graceEndsAt.reset();
}

Task<> BannerAutoRefreshGuard::Revive(std::function<Task<>()> show)
{
    _isReviveRequested = false;
    _graceEndsAt.reset();
    co_await _setAutoRefresh->Execute({.Enabled = false}, {});
    // The service's own refresh must be switched on again even if the load or the show fails.
    const Task<> revival = LoadAndShow(show);
    co_await WhenAny(revival);
    co_await _setAutoRefresh->Execute({.Enabled = true}, {});
    co_await revival;
}

Task<> BannerAutoRefreshGuard::LoadAndShow(std::function<Task<>()> show)
{
    co_await _loadCommand->Execute({});
    if (show)
        co_await show();
}

Task<> BannerAutoRefreshGuard::Watch()
{
    while (true)
    {
        const HandlerPtr<AdLoadResult> handler = _loadEventsFactory();
        const Task<AdLoadResult> load = handler->AwaitResult(_watching.Token());
        co_await WhenAny(load);
        handler->Dispose();
        OnLoadResult(load.Result());
    }
}

void BannerAutoRefreshGuard::OnLoadResult(const AdLoadResult& result)
{
    if (result.Status == AdLoadStatuses::Timeout)
        return;
    if (result.IsSuccess())
        _isReviveRequested = false;
    else if (!_isShown)
        _isReviveRequested = true;
    else if (_graceEndsAt && _clocks.RealTime() < *_graceEndsAt)
        IgnoreErrors(Revive(nullptr));
}
