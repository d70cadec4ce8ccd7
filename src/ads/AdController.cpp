#include "ads/AdController.h"

#include "ads/catalog/AdUnitCatalog.h"
#include "ads/containers/BannerAdFormatContainer.h"
#include "ads/containers/FullscreenAdContainer.h"
#include "ads/events/AdEventReporter.h"
#include "ads/fullscreen/IPlaceholderView.h"
#include "ads/fullscreen/PlaceholderService.h"
#include "ads/kernel/AdWorld.h"
#include "ads/kernel/Timeouts.h"
#include "ads/providers/ShowDataServiceInternal.h"

namespace
{
// If a network throws instead of returning a task, this turns the exception into a failed task.
Task<> InitializeAfterMediation(ICustomNetwork& network, const AdSettings& settings)
{
    co_await network.InitializeAfterMediation(settings);
}
}

// The order matters: each service is declared after the ones it needs.
struct AdController::Services
{
    Services(AdWorld& world, ServiceLocator& locator, IAdBlocker* blocker, const CancelToken& lifetime)
        : Blocker(blocker ? *blocker : NoBlocker),
          Placeholder(world, locator),
          Reporter(Bus),
          Loader(world),
          Catalog(world, Loader, lifetime),
          External(Catalog),
          Validation(Reporter, {&Whitelist, &External})
    {
    }

    NullAdBlocker NoBlocker;
    IAdBlocker& Blocker;
    ShowDataServiceInternal ShowData;
    PlaceholderService Placeholder;
    AdvertisingEventBus Bus;
    AdEventReporter Reporter;
    AdUnitPayloadLoader Loader;
    AdUnitCatalog Catalog;
    DefaultAdUnitWhitelistValidator Whitelist;
    AdUnitExternalValidator External;
    AdFormatValidationService Validation;
};

AdController::AdController(
    AdWorld& world, const Compositors& compositors, const CustomNetworksBuilder& customNetworksBuilder,
    IAdBlocker* adBlocker)
    : _world(world),
      _customNetworksProvider(customNetworksBuilder.Build()),
      _initializeService([this](const AdSettings& settings)
                         { return _lifetime.IsCancelled() ? Task<bool>::From(false) : Setup(settings); })
{
    _services = std::make_unique<Services>(world, _serviceLocator, adBlocker, Lifetime());
    _serviceLocator.Add(world);
    _serviceLocator.Add(_services->ShowData);
    _serviceLocator.Add(_services->Placeholder);
    _serviceLocator.Add(_services->Bus);
    _serviceLocator.Add(_services->Reporter);
    _serviceLocator.Add(_services->Loader);
    _serviceLocator.Add(_services->Catalog);
    _serviceLocator.Add(_services->Blocker);
    _serviceLocator.Add<IAdUnitInvalidationHandler>(*this);
    _serviceLocator.Add(_services->Validation);

    for (const auto& [format, compositor] : compositors)
    {
        if (format == AdFormat::Inter)
            _formats[format] = std::make_unique<InterstitialFormatAdContainer>(compositor, _serviceLocator);
        else if (format == AdFormat::Reward)
            _formats[format] = std::make_unique<RewardedFormatAdContainer>(compositor, _serviceLocator);
        else if (format == AdFormat::Banner)
            _formats[format] = std::make_unique<BannerAdFormatContainer>(compositor, _serviceLocator);
    }
}

AdController::~AdController()
{
    Retire();
}

IAdEventStream& AdController::EventBus()
{
    return _services->Bus;
}

void AdController::SetPlaceholderView(IPlaceholderView& view)
{
    _serviceLocator.Replace(view);
}

Task<bool> AdController::Initialize(std::shared_ptr<AdSettings> settings)
{
    if (!settings || !settings->DefaultConfig || !settings->DefaultConfig->IsValid())
        co_return false;
    if (!settings->ActualConfig || !settings->ActualConfig->IsValid())
        settings->ResetToDefault();

    for (int attempt = 1; !_lifetime.IsCancelled(); ++attempt)
    {
        co_await _services->Blocker.InitializeBeforeMediation(*settings);
        for (const auto& network : CustomNetworkList(_customNetworksProvider.GetCustomNetworks()))
            if (!network->IsInitialized())
                co_await network->InitializeBeforeMediation(*settings);
        if (co_await _initializeService.TryInitializeOrGetResult(settings))
            co_return true;
        if (attempt == MaxInitializeAttempts)
            break;
        co_await WasCancelled(TimeoutCommandVoid(_world, settings->InitializeRetryTimeout).Execute(Lifetime()));
    }
    co_return false;
}

Task<bool> AdController::Setup(const AdSettings& settings)
{
    try
    {
        // The catalogue loads in the background, so starting it once is enough for all attempts.
        if (!std::exchange(_isCatalogInitializationStarted, true))
            _services->Catalog.Initialize(settings);
        _services->Validation.Initialize(settings);
        for (const auto& network : CustomNetworkList(_customNetworksProvider.GetCustomNetworks()))
            co_await IgnoreErrors(InitializeAfterMediation(*network, settings));
        co_await BeforeInitializeProviders(settings);
        co_await InitializeProviders(settings);
    }
    catch (const std::exception&)
    {
        if (!std::exchange(_hasReportedInitializationFailure, true))
            _services->Reporter.ReportInitialized(false, settings);
        co_return false;
    }
    _hasReportedInitializationFailure = false;
    _services->Reporter.ReportInitialized(true, settings);
    co_return true;
}

Task<> AdController::BeforeInitializeProviders(const AdSettings&)
{
    return Task<>::From();
}

Task<> AdController::InitializeProviders(const AdSettings& settings)
{
    _lifetime.Token().ThrowIfCancelled();
    std::vector<Task<>> containers;
    for (const auto& [format, container] : _formats)
        containers.push_back(container->Initialize(settings.ActualConfig.value(), settings.DefaultConfig.value()));
    co_await WhenAll(containers);
}

void AdController::NotifyInvalidAdUnit(AdFormat format, const std::string& adUnit, int errorCode)
{
    if (const auto container = _formats.find(format); container != _formats.end() && !_isDisposed)
        container->second->FallbackToDefault("adUnit=" + adUnit + ", errorCode=" + std::to_string(errorCode));
}

// The game still holds references to the containers, so they are emptied but not freed.
Task<> AdController::DisposeAsync()
{
    _lifetime.Cancel();
    for (const auto& [format, container] : _formats)
        co_await container->Dispose();
    _isDisposed = true;
    _services->Bus.Dispose();
}

IAdProvider& AdController::GetContainer(AdFormat format)
{
    const auto container = _formats.find(format);
    if (container == _formats.end() || _isDisposed)
        throw MissingKey("No container for format " + EnumName(format));
    return *container->second;
}
