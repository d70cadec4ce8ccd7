#include "ads/InitializeService.h"

InitializeService::InitializeService(std::function<Task<bool>(const AdSettings&)> initializeFunc)
    : _initializeFunc(std::move(initializeFunc))
{
}

Task<bool> InitializeService::TryInitializeOrGetResult(std::shared_ptr<AdSettings> settings)
{
    if (!_lastRun || (_lastRun->IsEnded() && !_lastRun->Result()))
        _lastRun = RunInitializeAsync(std::move(settings));
    return *_lastRun;
}

Task<bool> InitializeService::RunInitializeAsync(std::shared_ptr<AdSettings> settings)
{
    try
    {
        co_return co_await _initializeFunc(*settings);
    }
    catch (const std::exception&)
    {
        co_return false;
    }
}
