#pragma once

#include "ads/selectors/BannerOrchestrator.h"

// Serves the banner with one ad unit and a price floor that it learns.
class SingleBannerAdSelector : public Object, public IBannerAdProvider
{
public:
    SingleBannerAdSelector(std::unique_ptr<BannerAdProvider> provider, Preferences& preferences);
    ~SingleBannerAdSelector() override { Retire(); }

    Task<> Initialize(BannerSelectorConfiguration selectorConfiguration, BannerConfiguration bannerConfiguration);

    BannerStates State() override { return _isDisposed ? BannerStates::NotInitialized : _adProvider->State(); }
    Task<> Show(std::string placement, BannerShowParams showParams = {}) override;
    Task<> Hide() override;
    ILoadService* LoadService() override { return _isDisposed ? nullptr : _adProvider->LoadService(); }
    BidfloorContextFiller* Bidfloor() override { return _isDisposed ? nullptr : _adProvider->Bidfloor(); }
    Task<> Dispose() override;

private:
    Preferences& _preferences;
    // Empty if the floor is switched off. The provider uses it, so it must be destroyed after the provider.
    std::optional<BannerOrchestrator> _orchestrator;
    std::unique_ptr<BannerAdProvider> _adProvider;
    bool _isDisposed = false;
};
