#include "ads/containers/FullscreenAdContainer.h"

#include "ads/kernel/AdWorld.h"
#include "ads/selectors/MultiFullscreenAdSelector.h"

#include <algorithm>

Task<> FullscreenAdContainer::Initialize(AdConfiguration configuration, AdConfiguration defaultConfiguration)
{
    BeginInitialize(std::move(defaultConfiguration));
    return SetUp(std::move(configuration));
}

Task<AdShowResult> FullscreenAdContainer::Show(std::string placement)
{
    if (!_provider)
        return Task<AdShowResult>::From(NoReadyShowResult());
    const Task<AdShowResult> show = _provider->Show(std::move(placement));
    if (!show.IsEnded())
        _lastShow = show;
    return show;
}

Task<> FullscreenAdContainer::Dispose()
{
    BeginDispose();
    return DisposeProvider();
}

// Waits for a running show: replacing its provider would cancel it, and the player would have watched for nothing.
Task<> FullscreenAdContainer::ApplyFallback()
{
    while (!_lastShow.IsEnded())
        co_await WhenAny(_lastShow);
    if (!IsDisposed())
        co_await SetUp(DefaultConfiguration());
}

Task<> FullscreenAdContainer::SetUp(AdConfiguration configuration)
{
    auto units = GetProviderConfigurations(configuration);
    const auto selector = GetSelectorConfiguration(configuration.Selectors.value_or(SelectorConfigurations()));
    if (!selector || !selector->IsEnabled || !selector->HasAdUnits())
        return units.empty() ? Task<>::From() : CreateProvider(units.front());

    const std::vector<std::string>& chosen = *selector->AdUnits;
    std::erase_if(
        units,
        [&](const auto& unit) { return std::find(chosen.begin(), chosen.end(), unit.AdUnit()) == chosen.end(); });
    return CreateSelector(*selector, std::move(units));
}

Task<> FullscreenAdContainer::CreateProvider(FullscreenConfiguration unit)
{
    co_await DisposeProvider();
    auto& single = AddProvider(std::make_unique<SingleFullscreenAdProvider>(
        [this] { return BuildProvider<FullscreenAdProvider>(); },
        [this](ILoadService* loadService) { _loadService.Attach(loadService); }));
    _provider = &single;
    co_await single.Initialize(unit);
    Validate(unit);
}

Task<> FullscreenAdContainer::CreateSelector(
    FullscreenSelectorConfiguration selector, std::vector<FullscreenConfiguration> units)
{
    co_await DisposeProvider();
    auto& multi = AddProvider(std::make_unique<MultiFullscreenAdSelector>(
        Services().GetRequired<AdWorld>(), [this] { return BuildProvider<FullscreenAdProvider>(); }));
    _provider = &multi;
    _loadService.Attach(multi.LoadService());
    co_await multi.Initialize(selector, units);
    for (const std::string& adUnit : *selector.AdUnits)
        if (const AdFormatConfiguration target = AdUnitValidationTarget(adUnit, Format()); !target.AdUnit().empty())
            Validate(target);
}

Task<> FullscreenAdContainer::DisposeProvider()
{
    _loadService.Detach();
    IFullscreenAdProvider* provider = std::exchange(_provider, nullptr);
    return provider ? provider->Dispose() : Task<>::From();
}
