#pragma once

#include "ads/kernel/ContextContainer.h"
#include "ads/providers/ILoadService.h"

#include <functional>

class StateMachine;

// The load service of one ad unit.
class LoadService : public ILoadService, public IContextFiller
{
public:
    LoadService(StateMachine& machine, std::function<bool()> isLoadedAdUsable);

    bool IsAutoCacheDisabled() const { return _isAutoCacheDisabled; }

    void DisableAutoCache() override;
    Task<> PrepareNewSearchSession(CancelToken token) override;
    void StartLoad() override;
    void StopLoad() override;
    // Cancels any earlier wait.
    Task<std::optional<AdLoadResult>> AwaitResult(CancelToken token) override;
    void Dispose() override { StopLoad(); }
    void FillContext(const ContextContainer& contexts) override;

private:
    void TryFillContext();

    StateMachine& _stateMachine;
    std::function<bool()> _isLoadedAdUsable;
    std::shared_ptr<AsyncTaskCompletionSourceHandler<std::optional<AdLoadResult>>> _resultHandler;
    bool _isAutoCacheDisabled = false;
};

// The load service of a format. It stays the same while the providers behind it change, and passes on to each new one
// whether automatic loading is disabled.
class FormatLoadService : public ILoadService
{
public:
    bool IsAutoCacheDisabled() const { return _isAutoCacheDisabled; }
    void Attach(ILoadService* target);
    void Detach() { _target = nullptr; }

    void DisableAutoCache() override;
    Task<> PrepareNewSearchSession(CancelToken token) override;
    void StartLoad() override;
    void StopLoad() override;
    Task<std::optional<AdLoadResult>> AwaitResult(CancelToken token) override;
    void Dispose() override;

private:
    ILoadService* _target = nullptr;
    bool _isAutoCacheDisabled = false;
};
