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

    // The same object from the construction to the disposal, whatever serves the format behind it:
    // GetProvider<IFullscreenAdProvider>(AdFormat::Reward). A format without a compositor is an error.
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

// The entrance of the ad library. It knows no mediation service: a binding derives from it, brings a compositor for
// each format and starts its service in Setup.
class AdController : public Object, public IAdController, public IAdUnitInvalidationHandler
{
public:
    using Compositors = std::map<AdFormat, std::shared_ptr<ICompositor>>;

    static constexpr int MaxInitializeAttempts = 10;

    // The blocker may be null. It and the world have to outlive the controller.
    AdController(
        AdWorld& world, const Compositors& compositors, const CustomNetworksBuilder& customNetworksBuilder,
        IAdBlocker* adBlocker);
    // Only frees: nothing is sent or reported any more.
    ~AdController() override;

    IAdEventStream& EventBus() override;
    void SetPlaceholderView(IPlaceholderView& view);

    // True when ads can come. False without a valid built-in configuration, and after the last attempt.
    Task<bool> Initialize(std::shared_ptr<AdSettings> settings);

    // The format falls back to the built-in configuration.
    void NotifyInvalidAdUnit(AdFormat format, const std::string& adUnit, int errorCode) override;

    // Ends all work for good; an open show gets its answer.
    virtual Task<> DisposeAsync();
    void Dispose() { DisposeAsync(); }

protected:
    // One attempt to start; never two at a time, and none after a success.
    virtual Task<bool> Setup(const AdSettings& settings);
    virtual Task<> BeforeInitializeProviders(const AdSettings& settings);

    // Lets the compositors find a service of the binding, which stays its owner.
    template <class T>
    void Bind(T& service)
    {
        _serviceLocator.Replace<T>(service);
    }

    AdWorld& World() const { return _world; }
    // Cancelled by the disposal.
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
