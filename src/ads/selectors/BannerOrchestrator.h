#pragma once

#include "ads/banner/BannerAdProvider.h"
#include "ads/selectors/BannerRevenueProvider.h"
#include "ads/selectors/SetRevenueCommand.h"

// The refresh policy of a banner with a price floor: it sends the floor before each load and learns from the result.
class BannerOrchestrator : public IBannerRefreshPolicy
{
public:
    BannerOrchestrator(
        BannerAdProvider& provider, const BannerConfiguration& unit, const BannerSelectorConfiguration& selector,
        Preferences& preferences);

    void OnStartShow() { _revenue.OnStartShow(); }
    void OnHide();
    Task<> ClearTargetRevenue() { return IgnoreErrors(_setRevenueCommand.Clear()); }

    bool CanLoad() const override { return _revenue.CanLoad(); }
    void OnBannerCreated() override;
    void OnShowStarted() override {}
    Task<> BeforeLoad(CancelToken token) override;
    void AfterLoad(const AdLoadResult& result) override;
    double GetDelay() const override;

private:
    void AttachBidfloorSnapshot(Decimal targetRevenue);
    void StartBidfloorSearch();
    void OnLoadFailed(std::optional<int> code, bool hasOutlivedHide);

    BannerAdProvider& _provider;
    BannerLoadConfiguration _loadConfig;
    BannerRevenueProvider _revenue;
    SetRevenueCommand _setRevenueCommand;
    // The failure of a request that was sent before the banner was hidden says little about the present, so the next
    // request follows immediately.
    bool _requestOutlivedHide = false;
    bool _retryImmediately = false;
};
