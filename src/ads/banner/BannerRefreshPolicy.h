#pragma once

#include "ads/configuration/FormatConfigurations.h"
#include "ads/providers/AdLoadResult.h"
#include "base/tasks/Task.h"

// Decides whether and when a banner that the library refreshes is loaded again.
class IBannerRefreshPolicy
{
public:
    virtual ~IBannerRefreshPolicy() = default;

    virtual bool CanLoad() const = 0;
    virtual void OnBannerCreated() = 0;
    virtual void OnShowStarted() = 0;
    virtual Task<> BeforeLoad(CancelToken token) = 0;
    virtual void AfterLoad(const AdLoadResult& result) = 0;
    // Seconds until the next load.
    virtual double GetDelay() const = 0;
};

namespace BannerRefreshDelays
{
// The seconds to wait after this many failures in a row; after none, the usual interval.
double Resolve(const BannerLoadConfiguration& loadConfig, int attempt);
double ResolveAfterFailure(const BannerLoadConfiguration& loadConfig, int failures, double minDelay);
}

// Always allows the next load; the wait before it depends on the number of failures in a row.
class DefaultBannerRefreshPolicy : public IBannerRefreshPolicy
{
public:
    explicit DefaultBannerRefreshPolicy(BannerLoadConfiguration loadConfig) : _loadConfig(std::move(loadConfig)) {}

    bool CanLoad() const override { return true; }
    void OnBannerCreated() override { _attempt = 0; }
    void OnShowStarted() override { _attempt = 0; }
    Task<> BeforeLoad(CancelToken) override { return Task<>::From(); }
    void AfterLoad(const AdLoadResult& result) override { _attempt = result.IsSuccess() ? 0 : _attempt + 1; }
    double GetDelay() const override { return BannerRefreshDelays::Resolve(_loadConfig, _attempt); }

private:
    BannerLoadConfiguration _loadConfig;
    int _attempt = 0;
};

// What the refresh loop needs of its provider.
class IBannerLoadPipeline
{
public:
    virtual ~IBannerLoadPipeline() = default;

    // True while a request is open whose result nobody has taken yet: the one sent by the creation, or one whose wait
    // was interrupted by hiding the banner.
    virtual bool HasPendingRequest() const = 0;
    // Loads once, after all earlier loads have ended.
    virtual Task<AdLoadResult> LoadAsync(CancelToken token) = 0;
    // Null means the default policy.
    virtual IBannerRefreshPolicy* RefreshPolicy() const = 0;
};
