#include "ads/containers/BannerAdFormatContainer.h"

#include "ads/kernel/AdWorld.h"
#include "ads/selectors/SingleBannerAdSelector.h"

BannerAdFormatContainer::BannerAdFormatContainer(
    std::shared_ptr<ICompositor> compositor, ServiceLocator& serviceLocator)
    : FormatContainer(AdFormat::Banner, std::move(compositor), serviceLocator)
{
}

Task<> BannerAdFormatContainer::Initialize(AdConfiguration configuration, AdConfiguration defaultConfiguration)
{
    co_await _operationLock.Wait();
    const Semaphore::Turn turn(_operationLock);
    BeginInitialize(defaultConfiguration);
    co_await InitializeBanner(configuration, true);
}

Task<> BannerAdFormatContainer::Show(std::string placement, BannerShowParams showParams)
{
    co_await _operationLock.Wait();
    const Semaphore::Turn turn(_operationLock);
    _request = {placement, showParams};
    if (_provider)
        co_await _provider->Show(placement, showParams);
}

Task<> BannerAdFormatContainer::Hide()
{
    co_await _operationLock.Wait();
    const Semaphore::Turn turn(_operationLock);
    _request.reset();
    if (_provider)
        co_await _provider->Hide();
}

Task<> BannerAdFormatContainer::Dispose()
{
    co_await _operationLock.Wait();
    const Semaphore::Turn turn(_operationLock);
    _request.reset();
    BeginDispose();
    co_await DisposeProvider();
}

Task<> BannerAdFormatContainer::ApplyFallback()
{
    co_await _operationLock.Wait();
    const Semaphore::Turn turn(_operationLock);
    if (!IsDisposed())
        co_await InitializeBanner(DefaultConfiguration(), false);
}

Task<> BannerAdFormatContainer::InitializeBanner(AdConfiguration configuration, bool isValidated)
{
    const auto units = EntriesOf<BannerConfiguration>(configuration.Banners);
    if (units.empty())
        co_return;
    const auto selector = configuration.Selectors ? configuration.Selectors->Banner : std::nullopt;
    const bool hasSelector = selector && selector->IsEnabled && selector->HasAdUnits();
    const BannerConfiguration* selected =
        hasSelector ? FindProviderConfiguration(units, selector->AdUnits->front()) : nullptr;

    const IBannerAdProvider* previous = _provider;
    co_await DisposeProvider();
    if (selected)
    {
        auto& withFloor = AddProvider(std::make_unique<SingleBannerAdSelector>(
            BuildProvider<BannerAdProvider>(), Services().GetRequired<AdWorld>().Prefs));
        co_await withFloor.Initialize(*selector, *selected);
        _provider = &withFloor;
    }
    else
    {
        BannerAdProvider& plain = AddProvider(BuildProvider<BannerAdProvider>());
        _provider = &plain;
        co_await plain.Initialize(units.front());
    }

    // Must not be awaited: the fall-back of an invalid unit needs the lock that is held here.
    if (isValidated)
        Validate(selected ? *selected : units.front());
    co_await ReplayShowIfReplaced(previous);
}

Task<> BannerAdFormatContainer::ReplayShowIfReplaced(const IBannerAdProvider* previous)
{
    if (previous && _request)
        co_await _provider->Show(_request->Placement, _request->ShowParams);
}

Task<> BannerAdFormatContainer::DisposeProvider()
{
    IBannerAdProvider* provider = std::exchange(_provider, nullptr);
    return provider ? provider->Dispose() : Task<>::From();
}
