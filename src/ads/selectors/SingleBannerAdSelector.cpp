#include "ads/selectors/SingleBannerAdSelector.h"

SingleBannerAdSelector::SingleBannerAdSelector(std::unique_ptr<BannerAdProvider> provider, Preferences& preferences)
    : _preferences(preferences),
      _adProvider(std::move(provider))
{
}

Task<> SingleBannerAdSelector::Initialize(
    BannerSelectorConfiguration selectorConfiguration, BannerConfiguration bannerConfiguration)
{
    co_await _adProvider->Initialize(bannerConfiguration);
    if (!selectorConfiguration.IsEnabled)
        co_return;
    _orchestrator.emplace(*_adProvider, bannerConfiguration, selectorConfiguration, _preferences);
    _adProvider->SetRefreshPolicy(&*_orchestrator);
}

Task<> SingleBannerAdSelector::Show(std::string placement, BannerShowParams showParams)
{
    if (_isDisposed)
        co_return;
    if (_orchestrator && _adProvider->State() != BannerStates::Showing)
        _orchestrator->OnStartShow();
    co_await _adProvider->Show(placement, showParams);
}

Task<> SingleBannerAdSelector::Hide()
{
    if (_isDisposed)
        co_return;
    if (_orchestrator)
        _orchestrator->OnHide();
    co_await _adProvider->Hide();
}

Task<> SingleBannerAdSelector::Dispose()
{
    if (std::exchange(_isDisposed, true))
        co_return;
    if (_orchestrator)
        co_await _orchestrator->ClearTargetRevenue();
    co_await _adProvider->Dispose();
}
