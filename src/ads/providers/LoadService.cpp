#include "ads/providers/LoadService.h"

#include "ads/fullscreen/FullscreenLoadStates.h"
#include "ads/providers/LoadStateContext.h"

LoadService::LoadService(StateMachine& machine, std::function<bool()> isLoadedAdUsable)
    : _machine(machine),
      _isLoadedAdUsable(std::move(isLoadedAdUsable))
{
    _machine.Register(*this);
}

void LoadService::DisableAutoCache()
{
    _isAutoCacheDisabled = true;
    FillCurrentContext();
}

Task<> LoadService::PrepareNewSearchSession(CancelToken)
{
    _isAutoCacheDisabled = false;
    const auto load = _machine.GetContext<LoadStateContext>();
    if (load)
        load->LoadAttempt = 0;
    FillCurrentContext();

    const bool isAsking = _machine.IsInState<LoadFullscreenState>() && load->IsRequestInFlight;
    const bool hasAd = _machine.IsInState<ReadyFullscreenState>() && _isLoadedAdUsable();
    if (!_machine.IsInState<IPauseState>() && !isAsking && !hasAd)
        co_await _machine.ChangeState<PauseFullscreenState>();
}

void LoadService::StartLoad()
{
    if (_machine.IsInState<IPauseState>())
        _machine.ChangeState<EntryFullscreenState>();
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
    FillCurrentContext();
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

void LoadService::FillCurrentContext()
{
    if (const auto contexts = _machine.Contexts())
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
