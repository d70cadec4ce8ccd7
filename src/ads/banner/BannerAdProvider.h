#pragma once

#include "ads/banner/BannerRefreshPolicy.h"
#include "ads/providers/AdProvider.h"
#include "base/tasks/Semaphore.h"

struct BannerRefreshers;

// One banner unit, from its creation in the mediation service to its destruction.
class BannerAdProvider : public AdProvider, public IBannerAdProvider, public IBannerLoadPipeline
{
public:
    using AdProvider::AdProvider;
    ~BannerAdProvider() override;

    // The builder fills in the refresh loop and the guard when it makes the first state that needs them.
    void AttachRefreshers(std::shared_ptr<BannerRefreshers> refreshers) { _refreshers = std::move(refreshers); }
    // The policy has to outlive the provider's work.
    void SetRefreshPolicy(IBannerRefreshPolicy* policy) { _refreshPolicy = policy; }
    Task<> Initialize(BannerConfiguration configuration);

    BannerStates State() override;
    Task<> Show(std::string placement, BannerShowParams showParams = {}) override;
    Task<> Hide() override;
    Task<> Dispose() override;

    bool HasPendingRequest() const override;
    Task<AdLoadResult> LoadAsync(CancelToken token) override;
    IBannerRefreshPolicy* RefreshPolicy() const override { return _refreshPolicy; }

private:
    bool HasBanner() const;

    std::shared_ptr<BannerRefreshers> _refreshers;
    IBannerRefreshPolicy* _refreshPolicy = nullptr;
    Semaphore _loadLock;
    bool _isDisposed = false;
};
