#include "ads/fullscreen/FullscreenAdProvider.h"

#include "ads/fullscreen/FullscreenLoadStates.h"
#include "ads/fullscreen/FullscreenShowStates.h"
#include "ads/kernel/ServiceLocator.h"
#include "ads/providers/LoadStateContext.h"
#include "ads/providers/ShowStateContext.h"
#include "base/text/Letters.h"
#include "engine/frame/Wait.h"

FullscreenAdProvider::FullscreenAdProvider(
    std::unique_ptr<StateMachine> machine, std::unique_ptr<ExtraDataService> extraData)
    : AdProvider(std::move(machine), std::move(extraData)),
      _adBlocker(Machine().Services().TryGet<IAdBlocker>())
{
}

void FullscreenAdProvider::AttachIsReadyCommandFactory(FullscreenFactory<IIsReadyCommand> factory)
{
    _isReadyCommandFactory = std::move(factory);
}

Task<> FullscreenAdProvider::Initialize(FullscreenConfiguration configuration)
{
    _configuration = configuration;
    if (_adBlocker)
        _adBlocker->OnShouldLoadNewAd.Add(this, &FullscreenAdProvider::HandleShouldLoadNewAd);
    InitializeServices(std::make_shared<FullscreenConfiguration>(configuration));
    if (_isReadyCommandFactory)
        _isReadyCommand = _isReadyCommandFactory(configuration);
    co_await BeforeInitialize(configuration);
    Machine().ChangeState<EntryFullscreenState>();
}

Task<> FullscreenAdProvider::BeforeInitialize(FullscreenConfiguration)
{
    return Task<>::From();
}

FullscreenStates FullscreenAdProvider::State()
{
    const StateMachine& machine = Machine();
    if (machine.IsInState<LoadFullscreenState>() || machine.IsInState<LoadFinishFullscreenState>())
        return FullscreenStates::Loading;
    if (machine.IsInState<ReadyFullscreenState>())
        return FullscreenStates::Ready;
    if (machine.IsInState<ShowFullscreenState>() || machine.IsInState<ShowFinishFullscreenState>())
        return FullscreenStates::Showing;
    return machine.IsInState<PauseFullscreenState>() ? FullscreenStates::Paused : FullscreenStates::NotInitialized;
}

Task<AdShowResult> FullscreenAdProvider::Show(std::string placement)
{
    if (!IsReady())
    {
        if (IsCurrentAdBlocked())
            InvalidateLoadedAd(true);
        co_return NoReadyShowResult();
    }
    const auto show = GetContext<ShowStateContext>();
    show->Placement = placement;
    const Task<AdShowResult> result = show->AwaitResult();
    Machine().ChangeState<ShowFullscreenState>();
    if (co_await WasCancelled(result))
        co_return ShowCanceledResult();
    co_return result.Result();
}

bool FullscreenAdProvider::IsReady()
{
    return Machine().IsInState<ReadyFullscreenState>() && IsLoadedAdUsable();
}

Task<> FullscreenAdProvider::Dispose()
{
    if (_adBlocker)
        _adBlocker->OnShouldLoadNewAd.RemoveAll(this);
    LoadService()->StopLoad();
    LoadService()->DisableAutoCache();
    if (Machine().GetState() && !Machine().IsInState<PauseFullscreenState>())
        co_await Machine().ChangeState<PauseFullscreenState>();
    Machine().DestroyContext();
    ReleaseBidfloor();
}

bool FullscreenAdProvider::IsLoadedAdUsable()
{
    return !IsCurrentAdBlocked() && IsSdkAdReady();
}

bool FullscreenAdProvider::IsCurrentAdBlocked()
{
    const std::string adUnit = _configuration.AdUnit();
    return _adBlocker && !adUnit.empty() && _adBlocker->IsAdBlocked(adUnit, _configuration.Format);
}

bool FullscreenAdProvider::IsSdkAdReady()
{
    if (!_isReadyCommand || _isReadyCommand->Execute())
        return true;
    ScheduleSdkDesyncCheck();
    return false;
}

void FullscreenAdProvider::ScheduleSdkDesyncCheck()
{
    if (Machine().IsInState<ReadyFullscreenState>() && !std::exchange(_isSdkDesyncCheckPending, true))
        RecheckSdkDesync(Machine().GetState());
}

// The service has no ad although we hold one as ready. This may last only a frame; if it does not, the ad is discarded.
Task<> FullscreenAdProvider::RecheckSdkDesync(std::shared_ptr<BaseState> readyState)
{
    co_await Wait::NextFrame();
    _isSdkDesyncCheckPending = false;
    if (Machine().GetState() == readyState && !_isReadyCommand->Execute())
        InvalidateLoadedAd(false);
}

void FullscreenAdProvider::InvalidateLoadedAd(bool isBlocked)
{
    if (!Machine().IsInState<ReadyFullscreenState>())
        return;
    GetContext<LoadStateContext>()->IsAdBlocked = isBlocked;
    Machine().ChangeState<EntryFullscreenState>();
    AdInvalidated();
}

void FullscreenAdProvider::HandleShouldLoadNewAd(const AdBlockedDTO& blocked)
{
    if (!blocked.UnitId.empty() && EqualIgnoringCase(blocked.UnitId, _configuration.AdUnit()))
        InvalidateLoadedAd(true);
}
