#include "ads/banner/BannerRefreshLoop.h"

#include "ads/kernel/AdWorld.h"
#include "ads/kernel/Timeouts.h"
#include "engine/frame/Wait.h"

BannerRefreshLoop::BannerRefreshLoop(
    AdWorld& world, const BannerLoadConfiguration& loadConfig,
    std::unique_ptr<IBannerSetAutoRefreshCommand> switchAutoLoad, IBannerLoadPipeline& pipeline,
    double minDelayAfterFailure)
    : _world(world),
      _loadConfig(loadConfig),
      _switchAutoLoad(std::move(switchAutoLoad)),
      _loadPipeline(pipeline),
      _minDelayAfterFailure(minDelayAfterFailure),
      _defaultPolicy(loadConfig)
{
}

Task<> BannerRefreshLoop::SwitchSdkAutoRefresh(bool isEnabled, CancelToken token)
{
    return _switchAutoLoad->Execute({isEnabled}, token);
}

Task<> BannerRefreshLoop::PrepareCreationRequest(CancelToken token)
{
    _pausedDelay = 0;
    if (!IsManual())
        co_return;
    Policy().OnBannerCreated();
    if (Policy().CanLoad())
        co_await Policy().BeforeLoad(token);
}

void BannerRefreshLoop::Start()
{
    if (!IsManual())
        return;
    Stop();
    Policy().OnShowStarted();
    if (!Policy().CanLoad())
        return;
    const CompletionSource<> finished;
    _finished = finished.GetTask();
    Run(std::exchange(_pausedDelay, 0), _running.emplace().Token(), finished);
}

void BannerRefreshLoop::Stop()
{
    auto running = std::exchange(_running, std::nullopt);
    if (!running)
        return;
    _pausedDelay = _delayEndsAt ? std::max(0., *_delayEndsAt - _world.Time.RealTime()) : 0;
    _delayEndsAt.reset();
    running->Cancel();
}

IBannerRefreshPolicy& BannerRefreshLoop::Policy()
{
    IBannerRefreshPolicy* policy = _loadPipeline.RefreshPolicy();
    return policy ? *policy : _defaultPolicy;
}

Task<> BannerRefreshLoop::Run(double resumeDelay, CancelToken token, CompletionSource<> finished)
{
    co_await IgnoreErrors(Refresh(resumeDelay, token));
    finished.SetResult();
}

Task<> BannerRefreshLoop::Refresh(double resumeDelay, CancelToken token)
{
    co_await Delay(resumeDelay, token);
    // Counts only loads that threw an exception; the policy counts those that found no ad.
    int failures = 0;
    while (!token.IsCancelled() && Policy().CanLoad())
    {
        double delay = 0;
        try
        {
            delay = co_await LoadOnce(token);
            failures = 0;
        }
        catch (...)
        {
            delay = BannerRefreshDelays::ResolveAfterFailure(_loadConfig, ++failures, _minDelayAfterFailure);
        }
        if (token.IsCancelled() || !Policy().CanLoad())
            co_return;
        if (delay > 0)
            co_await Delay(delay, token);
        else
            co_await Wait::NextFrame(token);
    }
}

Task<double> BannerRefreshLoop::LoadOnce(CancelToken token)
{
    if (!_loadPipeline.HasPendingRequest())
        co_await Policy().BeforeLoad(token);
    const AdLoadResult result = co_await _loadPipeline.LoadAsync(token);
    Policy().AfterLoad(result);
    co_return Policy().GetDelay();
}

Task<> BannerRefreshLoop::Delay(double seconds, CancelToken token)
{
    _delayEndsAt = _world.Time.RealTime() + seconds;
    co_await TimeoutCommandVoid(_world, seconds).Execute(token);
    _delayEndsAt.reset();
}
