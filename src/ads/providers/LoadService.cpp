#include "ads/providers/LoadService.h"

#include "ads/fullscreen/FullscreenLoadStates.h"
#include "ads/providers/LoadStateContext.h"

LoadService::LoadService(StateMachine& machine, std::function<bool()> isLoadedAdUsable)
    : _stateMachine(machine),
      _isLoadedAdUsable(std::move(isLoadedAdUsable))
{
    _stateMachine.Register(*this);
}

void LoadService::DisableAutoCache()
{
    _isAutoCacheDisabled = true;
    TryFillContext();
}

Task<> LoadService::PrepareNewSearchSession(CancelToken)
{
    _isAutoCacheDisabled = false;
    const auto load = _stateMachine.GetContext<LoadStateContext>();
    if (load)
        load->LoadAttempt = 0;
    TryFillContext();

    const bool hasOpenRequest = _stateMachine.IsInState<LoadFullscreenState>() && load->IsRequestInFlight;
    const bool hasAd = _stateMachine.IsInState<ReadyFullscreenState>() && _isLoadedAdUsable();
    if (!_stateMachine.IsInState<IPauseState>() && !hasOpenRequest && !hasAd)
        co_await _stateMachine.ChangeState<PauseFullscreenState>();
}

void LoadService::StartLoad()
{
    if (_stateMachine.IsInState<IPauseState>())
        _stateMachine.ChangeState<EntryFullscreenState>();
}

void LoadService::StopLoad()
{
    if (const auto handler = std::exchange(_resultHandler, nullptr))
        handler->Dispose();
}

Task<std::optional<AdLoadResult>> LoadService::AwaitResult(CancelToken token)
{
    StopLoad();
    _resultHandler = std::make_shared<LoadStateContext::ResultAwaiter>();
    TryFillContext();
    return _resultHandler->AwaitResult(token);
}

void LoadService::FillContext(const ContextContainer& contexts)
{
    if (const auto load = contexts.Get<LoadStateContext>())
    {
        load->SetLoadResultAwaiter(_resultHandler);
        load->AutoCacheDisabled = _isAutoCacheDisabled;
    }
}

void LoadService::TryFillContext()
{
    if (const auto contexts = _stateMachine.Contexts())
        FillContext(*contexts);
}

void FormatLoadService::Attach(ILoadService* target)
{
    _target = target;
    if (_target && _isAutoCacheDisabled)
        _target->DisableAutoCache();
}

void FormatLoadService::DisableAutoCache()
{
    _isAutoCacheDisabled = true;
    if (_target)
        _target->DisableAutoCache();
}

Task<> FormatLoadService::PrepareNewSearchSession(CancelToken token)
{
    _isAutoCacheDisabled = false;
    return _target ? _target->PrepareNewSearchSession(token) : Task<>::From();
}

void FormatLoadService::StartLoad()
{
    if (_target)
        _target->StartLoad();
}

void FormatLoadService::StopLoad()
{
    if (_target)
        _target->StopLoad();
}

Task<std::optional<AdLoadResult>> FormatLoadService::AwaitResult(CancelToken token)
{
    return _target ? _target->AwaitResult(token) : Task<std::optional<AdLoadResult>>::From();
}

void FormatLoadService::Dispose()
{
    if (_target)
        _target->Dispose();
}
