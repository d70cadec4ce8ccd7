#include "ads/fullscreen/FullscreenLoadStates.h"

#include "ads/contract/IAdUnitInvalidationHandler.h"
#include "ads/events/AdEventReporter.h"
#include "ads/fullscreen/LoadCommands.h"
#include "ads/providers/AdStateContext.h"
#include "ads/providers/LoadStateContext.h"

namespace
{
TypeId LoadOrPause(const LoadStateContext& load)
{
    return load.AutoCacheDisabled ? TypeIdOf<PauseFullscreenState>() : TypeIdOf<LoadFullscreenState>();
}
}

Task<> EntryFullscreenState::Enter()
{
    const auto load = Machine().GetContext<LoadStateContext>();
    const int failures = load && load->IsAdBlocked ? load->LoadAttempt + 1 : 0;
    Machine().CreateContext();
    Machine().GetContext<LoadStateContext>()->LoadAttempt = failures;
    co_return;
}

Task<TypeId> EntryFullscreenState::Process()
{
    co_return LoadOrPause(*Machine().GetContext<LoadStateContext>());
}

LoadFullscreenState::LoadFullscreenState(
    AdWorld& world, std::unique_ptr<ILoadCommand> startLoadCommand, HandlerPtr<AdLoadResult> loadResultHandler,
    std::function<HandlerPtr<AdReviewResult>()> creativeIdHandlerFactory, LoadConfiguration configuration,
    AdEventReporter& eventReporter)
    : _world(world),
      _startLoadCommand(std::move(startLoadCommand)),
      _loadResultHandler(std::move(loadResultHandler)),
      _creativeIdHandlerFactory(std::move(creativeIdHandlerFactory)),
      _configuration(std::move(configuration)),
      _eventReporter(eventReporter)
{
}

Task<TypeId> LoadFullscreenState::Process()
{
    const auto contexts = Machine().Contexts();
    const auto load = contexts->Get<LoadStateContext>();
    load->RequestAttempt = 0;
    co_await LoadDelayCommand(_world, _configuration).Execute(load->LoadAttempt, CancellationToken());
    if (load->AutoCacheDisabled)
        co_return TypeIdOf<PauseFullscreenState>();

    const AdLoadResult result = co_await Load(contexts);
    ApplyLoadResult(*contexts, result);
    _eventReporter.ReportLoaded(*contexts);
    co_return TypeIdOf<LoadFinishFullscreenState>();
}

Task<AdLoadResult> LoadFullscreenState::Load(std::shared_ptr<ContextContainer> contexts)
{
    const auto load = contexts->Get<LoadStateContext>();
    load->MarkRequestStarted();
    contexts->Get<AdStateContext>()->RenewTrackingId();
    load->StartCreativeIdAwait(_creativeIdHandlerFactory());
    _eventReporter.ReportRequested(*contexts);
    ++load->RequestAttempt;

    // The retries stop when this object is destroyed, which is as soon as there is a result.
    LoadRetryCommand retry(
        _world, _configuration.RetryConfiguration.value(), *_startLoadCommand, contexts, _eventReporter);
    IgnoreErrors(retry.Execute(CancellationToken()));

    // The wait must start before the request is sent: an answer that nobody awaits is lost.
    const Task<AdLoadResult> result = _loadResultHandler->AwaitResult(CancellationToken());
    load->IsRequestInFlight = true;
    co_await _startLoadCommand->Execute({}, CancellationToken());
    co_return co_await result;
}

Task<> LoadFullscreenState::Exit()
{
    _loadResultHandler->Dispose();
    if (const auto load = Machine().GetContext<LoadStateContext>())
        load->IsRequestInFlight = false;
    co_return;
}

Task<TypeId> LoadFinishFullscreenState::Process()
{
    // Fetch the contexts first: whoever receives the failure below may start the next ad, which replaces them.
    const auto load = Machine().GetContext<LoadStateContext>();
    const auto ad = Machine().GetContext<AdStateContext>();
    if (load->IsLoaded())
        co_return TypeIdOf<ReadyFullscreenState>();

    load->EnsureResult();
    if (const std::optional<int> code = ad->ErrorCode(); CheckInvalidAdUnitErrorCodeCommand::Execute(code))
    {
        if (_invalidAdUnitHandler)
            _invalidAdUnitHandler->NotifyInvalidAdUnit(ad->Format, ad->AdUnit, *code);
        co_return TypeIdOf<PauseFullscreenState>();
    }
    ++load->LoadAttempt;
    co_return LoadOrPause(*load);
}

Task<> ReadyFullscreenState::Enter()
{
    if (_reloadedHandler)
        AwaitReloads();
    const auto load = Machine().GetContext<LoadStateContext>();
    load->EnsureResult();
    co_return;
}

Task<> ReadyFullscreenState::AwaitReloads()
{
    const auto ad = Machine().GetContext<AdStateContext>();
    while (true)
    {
        const AdExpiredResult reloaded = co_await _reloadedHandler->AwaitResult(CancellationToken());
        if (reloaded.NewAdInfo)
            ad->adInfoDto = reloaded.NewAdInfo;
    }
}

Task<> ReadyFullscreenState::Exit()
{
    if (_reloadedHandler)
        _reloadedHandler->Dispose();
    co_return;
}
