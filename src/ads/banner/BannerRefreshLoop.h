#pragma once

#include "ads/banner/BannerRefreshPolicy.h"
#include "ads/contract/MediationContract.h"

class AdWorld;

// Keeps a banner fresh in place of the mediation service: load, wait, load again, for as long as it is shown. What is
// left of a wait at the hide is waited after the next show.
class BannerRefreshLoop : public Object
{
public:
    BannerRefreshLoop(
        AdWorld& world, const BannerLoadConfiguration& loadConfig,
        std::unique_ptr<IBannerSetAutoRefreshCommand> switchAutoLoad, IBannerLoadPipeline& pipeline,
        double minDelayAfterFailure);
    ~BannerRefreshLoop() override { Retire(); }

    // Otherwise the service refreshes, and the loop does nothing.
    bool IsManual() const { return _loadConfig.IsManualLoadEnabled; }
    double PausedDelay() const { return _pausedDelay; }

    Task<> SwitchSdkAutoRefresh(bool isEnabled, CancelToken token = {});
    // Before a banner is created, which is its first request.
    Task<> PrepareCreationRequest(CancelToken token);
    void Start();
    void Stop();
    // A stopped loop ends by the next frame.
    Task<> AwaitFinishing() const { return _finished; }

private:
    IBannerRefreshPolicy& Policy();
    Task<> Run(double resumeDelay, CancelToken token, CompletionSource<> finished);
    Task<> Refresh(double resumeDelay, CancelToken token);
    // Answers the wait until the next one.
    Task<double> LoadOnce(CancelToken token);
    Task<> Delay(double seconds, CancelToken token);

    AdWorld& _world;
    BannerLoadConfiguration _loadConfig;
    std::unique_ptr<IBannerSetAutoRefreshCommand> _switchAutoLoad;
    IBannerLoadPipeline& _loadPipeline;
    const double _minDelayAfterFailure;
    DefaultBannerRefreshPolicy _defaultPolicy;
    std::optional<CancelSource> _running;
    Task<> _finished = Task<>::From();
    std::optional<double> _delayEndsAt;
    double _pausedDelay = 0;
};
