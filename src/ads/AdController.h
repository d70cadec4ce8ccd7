#pragma once

#include "ads/configuration/AdSettings.h"
#include "ads/contract/IAdBlocker.h"
#include "ads/contract/IAdUnitInvalidationHandler.h"
#include "ads/contract/ICompositor.h"
#include "ads/events/AdvertisingEventBus.h"
#include "ads/InitializeService.h"
#include "ads/kernel/ServiceLocator.h"
#include "ads/providers/IAdProvider.h"

#include <map>

class AdWorld;
class FormatContainer;
class IPlaceholderView;

// What the game sees of the ad library.
class IAdController
{
public:
    virtual ~IAdController() = default;

    virtual IAdEventStream& EventBus() = 0;

    // Returns the same object until the controller is disposed of, whatever serves the format behind it:
    // GetProvider<IFullscreenAdProvider>(AdFormat::Reward). Throws for a format without a compositor.
    template <class T>
    T& GetProvider(AdFormat format)
    {
        if (T* provider = dynamic_cast<T*>(&GetContainer(format)))
            return *provider;
        throw InvalidState("Provided format is not a type of IProvider");
    }

protected:
    virtual IAdProvider& GetContainer(AdFormat format) = 0;
};

// The entry point of the ad library. It knows no particular mediation service: a binding derives from this class,
// brings a compositor for each format and starts its service in Setup.
class AdController : public Object, public IAdController, public IAdUnitInvalidationHandler
{
public:
    using Compositors = std::map<AdFormat, std::shared_ptr<ICompositor>>;

    static constexpr int MaxInitializeAttempts = 10;

    // The blocker may be null. It and the world have to outlive the controller.
    AdController(
        AdWorld& world, const Compositors& compositors, const CustomNetworksBuilder& customNetworksBuilder,
        IAdBlocker* adBlocker);
    // Only frees memory; nothing is sent or reported. Call Dispose first to end open work properly.
    ~AdController() override;

    IAdEventStream& EventBus() override;
    void SetPlaceholderView(IPlaceholderView& view);

    // True once ads are available; false without a valid built-in configuration, and when all attempts have failed.
    Task<bool> Initialize(std::shared_ptr<AdSettings> settings);

    // The format falls back to the built-in configuration.
    void NotifyInvalidAdUnit(AdFormat format, const std::string& adUnit, int errorCode) override;

    // Ends all work for good. Whoever awaits an open show still gets a result.
    virtual Task<> DisposeAsync();
    void Dispose() { DisposeAsync(); }

protected:
    // Makes one attempt to start. It is never called while another attempt runs, nor again after a success.
    virtual Task<bool> Setup(const AdSettings& settings);
    virtual Task<> BeforeInitializeProviders(const AdSettings& settings);

    // Makes a service of the binding available to the compositors. The binding keeps owning it.
    template <class T>
    void Bind(T& service)
    {
        _serviceLocator.Replace<T>(service);
    }

    AdWorld& World() const { return _world; }
    // Cancelled when the controller is disposed of.
    CancelToken Lifetime() const { return _lifetime.Token(); }
    IAdProvider& GetContainer(AdFormat format) override;

private:
    struct Services;

    Task<> InitializeProviders(const AdSettings& settings);

    AdWorld& _world;
    CustomNetworksProvider _customNetworksProvider;
    ServiceLocator _serviceLocator;
    std::unique_ptr<Services> _services;
    std::map<AdFormat, std::unique_ptr<FormatContainer>> _formats;
    InitializeService _initializeService;
    CancelSource _lifetime;
    bool _hasReportedInitializationFailure = false;
    bool _isCatalogInitializationStarted = false;
    bool _isDisposed = false;
};
