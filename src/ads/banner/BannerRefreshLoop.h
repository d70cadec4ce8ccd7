#pragma once

#include "ads/banner/BannerRefreshPolicy.h"
#include "ads/contract/MediationContract.h"

class AdWorld;

// Refreshes a banner instead of the mediation service: loads, waits and loads again while the banner is shown. If the
// banner is hidden during a wait, the rest of that wait follows after the next show.
class BannerRefreshLoop : public Object
{
public:
    BannerRefreshLoop(
        AdWorld& world, const BannerLoadConfiguration& loadConfig,
        std::unique_ptr<IBannerSetAutoRefreshCommand> switchAutoLoad, IBannerLoadPipeline& pipeline,
        double minDelayAfterFailure);
    ~BannerRefreshLoop() override { Retire(); }

    // If false, the mediation service refreshes the banner, and this loop does nothing.
    bool IsManual() const { return _loadConfig.IsManualLoadEnabled; }
    double PausedDelay() const { return _pausedDelay; }

    Task<> SwitchSdkAutoRefresh(bool isEnabled, CancelToken token = {});
    // Must run before a banner is created, since the creation itself sends the first request.
    Task<> PrepareCreationRequest(CancelToken token);
    void Start();
    void Stop();
    // Completes when a stopped loop has really ended, which is in the next frame at the latest.
    Task<> AwaitFinishing() const { return _finished; }

private:
    IBannerRefreshPolicy& Policy();
    Task<> Run(double resumeDelay, CancelToken token, CompletionSource<> finished);
    Task<> Refresh(double resumeDelay, CancelToken token);
    // Returns the seconds to wait before the next load.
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
