#include "ads/banner/BannerBuilder.h"

#include "ads/banner/BannerContexts.h"
#include "ads/banner/BannerRefreshers.h"
#include "ads/banner/BannerStates.h"
#include "ads/banner/ShowBannerState.h"
#include "ads/events/AdEventReporter.h"
#include "ads/kernel/AdWorld.h"
#include "ads/kernel/ServiceLocator.h"
#include "ads/providers/AdStateContext.h"
#include "ads/providers/LoadStateContext.h"
#include "ads/providers/ShowDataServiceInternal.h"
#include "ads/providers/ShowStateContext.h"

struct BannerBuilder::Factories
{
    BannerFactory<IBannerCreateCommand> CreateCommand;
    BannerFactory<IBannerShowCommand> ShowCommand;
    BannerFactory<IBannerLoadCommand> LoadCommand;
    BannerFactory<IBannerSetAutoRefreshCommand> SetAutoRefresh;
    BannerFactory<IRevenueHandler> RevenueHandler;
    BannerFactory<IClickHandler> ClickHandler;
    BannerFactory<IBannerSetCustomDataCommand> SetCustomDataCommand;
    BannerFactory<ILoadHandler> LoadResultAwaiter;
    BannerFactory<ILoadHandler> LoadEventsAwaiter;
    BannerFactory<IBannerCreativeIdHandler> CreativeIdHandler;
    BannerFactory<IBannerHideCommand> HideCommand;
    BannerFactory<IBannerDestroyCommand> DestroyCommand;
    ExtraDataService::Factory ExtraDataCommand;
    ExtraDataService::Factory LocalExtraDataCommand;
};

// Makes the states and contexts of one provider. They refer to its configuration, which exists as long as they do.
class BannerBuilder::States
{
public:
    States(Factories factories, ServiceLocator& locator) : _factories(std::move(factories)), _locator(locator) {}

    std::unique_ptr<BaseState> Entry(const BannerConfiguration&) { return std::make_unique<EntryBannerState>(); }

    std::unique_ptr<BaseState> Create(const BannerConfiguration& unit)
    {
        CreateBannerState::Commands commands{
            .Create = _factories.CreateCommand(unit),
            .SetCustomData = Optional(_factories.SetCustomDataCommand, unit),
            .SetExtraData = Optional(_factories.ExtraDataCommand, unit),
            .SetLocalExtraData = Optional(_factories.LocalExtraDataCommand, unit),
            .LoadResultHandlerFactory = [this, &unit] { return Optional(_factories.LoadResultAwaiter, unit); },
        };
        return std::make_unique<CreateBannerState>(
            std::move(commands), unit.AdUnitConfiguration.value().ExtraParams, GetOrCreateRefreshers(unit),
            _locator.TryGet<ShowDataServiceInternal>());
    }

    std::unique_ptr<BaseState> Show(const BannerConfiguration& unit)
    {
        ShowBannerState::Commands commands{
            .Show = _factories.ShowCommand(unit),
            .SetCustomData = Optional(_factories.SetCustomDataCommand, unit),
            .RevenueHandler = Optional(_factories.RevenueHandler, unit),
            .ClickHandler = Optional(_factories.ClickHandler, unit),
        };
        return std::make_unique<ShowBannerState>(
            std::move(commands), GetOrCreateRefreshers(unit), _locator.GetRequired<ShowDataServiceInternal>(),
            _locator.GetRequired<AdEventReporter>());
    }

    std::unique_ptr<BaseState> Load(const BannerConfiguration& unit)
    {
        return std::make_unique<LoadBannerState>(
            Optional(_factories.LoadCommand, unit), Optional(_factories.LoadResultAwaiter, unit), [this, &unit]
            { return Optional(_factories.CreativeIdHandler, unit); }, _locator.GetRequired<AdEventReporter>());
    }

    std::unique_ptr<BaseState> Hide(const BannerConfiguration& unit)
    {
        return std::make_unique<HideBannerState>(_factories.HideCommand(unit));
    }

    std::unique_ptr<BaseState> Destroy(const BannerConfiguration& unit)
    {
        return std::make_unique<DestroyBannerState>(_factories.DestroyCommand(unit));
    }

    StateContexts CreateContexts(const AdFormatConfiguration& unit) const
    {
        const Clocks& clocks = _locator.GetRequired<AdWorld>().Time;
        return {
            std::make_shared<BannerCreateContext>(unit.Format, unit.AdUnit()),
            std::make_shared<AdStateContext>(unit.Format, unit.AdUnit()),
            std::make_shared<BannerCreativeContext>(unit.Format, unit.AdUnit()),
            std::make_shared<ShowStateContext>(unit.Format, unit.AdUnit(), clocks),
            std::make_shared<LoadStateContext>(unit.Format, unit.AdUnit(), clocks),
            std::make_shared<BidfloorContext>(unit.Format, unit.AdUnit()),
        };
    }

    BannerAdProvider* Provider = nullptr;
    const std::shared_ptr<BannerRefreshers> Refreshers = std::make_shared<BannerRefreshers>();

private:
    static constexpr double MinDelayAfterFailure = 5;
    static constexpr double ShowGrace = 1;

    template <class Factory>
    static typename Factory::result_type Optional(const Factory& factory, const BannerConfiguration& unit)
    {
        return factory ? factory(unit) : nullptr;
    }

    BannerRefreshers& GetOrCreateRefreshers(const BannerConfiguration& unit)
    {
        if (Refreshers->Loop)
            return *Refreshers;
        AdWorld& world = _locator.GetRequired<AdWorld>();
        Refreshers->Loop = std::make_unique<BannerRefreshLoop>(
            world, unit.LoadConfiguration.value_or(BannerLoadConfiguration()), _factories.SetAutoRefresh(unit),
            *Provider, MinDelayAfterFailure);
        if (unit.LoadConfiguration && !Refreshers->Loop->IsManual() && _factories.LoadEventsAwaiter &&
            _factories.LoadCommand)
            Refreshers->Guard = std::make_unique<BannerAutoRefreshGuard>(
                world.Time, [this, &unit] { return _factories.LoadEventsAwaiter(unit); },
                _factories.SetAutoRefresh(unit), _factories.LoadCommand(unit), ShowGrace);
        return *Refreshers;
    }

    Factories _factories;
    ServiceLocator& _locator;
};

BannerBuilder::BannerBuilder() : _factories(std::make_shared<Factories>()) {}

BannerBuilder& BannerBuilder::WithCreateCommands(BannerFactory<IBannerCreateCommand> createCommand)
{
    _factories->CreateCommand = std::move(createCommand);
    return *this;
}

BannerBuilder& BannerBuilder::WithShowCommands(
    BannerFactory<IBannerShowCommand> showCommand, BannerFactory<IBannerLoadCommand> loadCommand,
    BannerFactory<IBannerSetAutoRefreshCommand> setAutoRefreshCommand, BannerFactory<IRevenueHandler> revenueHandler,
    BannerFactory<IClickHandler> clickHandler, BannerFactory<IBannerSetCustomDataCommand> setCustomDataCommand)
{
    _factories->ShowCommand = std::move(showCommand);
    _factories->LoadCommand = std::move(loadCommand);
    _factories->SetAutoRefresh = std::move(setAutoRefreshCommand);
    _factories->RevenueHandler = std::move(revenueHandler);
    _factories->ClickHandler = std::move(clickHandler);
    _factories->SetCustomDataCommand = std::move(setCustomDataCommand);
    return *this;
}

BannerBuilder& BannerBuilder::WithLoadResultAwaiter(BannerFactory<ILoadHandler> factory)
{
    _factories->LoadResultAwaiter = std::move(factory);
    return *this;
}

BannerBuilder& BannerBuilder::WithLoadEventsAwaiter(BannerFactory<ILoadHandler> factory)
{
    _factories->LoadEventsAwaiter = std::move(factory);
    return *this;
}

BannerBuilder& BannerBuilder::WithCreativeIdHandler(BannerFactory<IBannerCreativeIdHandler> factory)
{
    _factories->CreativeIdHandler = std::move(factory);
    return *this;
}

BannerBuilder& BannerBuilder::WithHideCommands(
    BannerFactory<IBannerHideCommand> hideCommand, BannerFactory<IBannerDestroyCommand> destroyCommand)
{
    _factories->HideCommand = std::move(hideCommand);
    _factories->DestroyCommand = std::move(destroyCommand);
    return *this;
}

BannerBuilder& BannerBuilder::WithExtraDataCommand(
    ExtraDataService::Factory extraDataCommand, ExtraDataService::Factory localExtraDataCommand)
{
    _factories->ExtraDataCommand = std::move(extraDataCommand);
    _factories->LocalExtraDataCommand = std::move(localExtraDataCommand);
    return *this;
}

std::unique_ptr<BannerAdProvider> BannerBuilder::Build(ServiceLocator& locator)
{
    const auto states = std::make_shared<States>(*_factories, locator);
    // The cast is safe: the machine passes the BannerConfiguration with which its provider was initialised.
    const auto factoryFor = [states](auto make)
    {
        return [states, make](const AdFormatConfiguration& unit)
        { return (*states.*make)(static_cast<const BannerConfiguration&>(unit)); };
    };
    StateRegistry registry;
    registry.Add<EntryBannerState>(factoryFor(&States::Entry));
    registry.Add<CreateBannerState>(factoryFor(&States::Create));
    registry.Add<ShowBannerState>(factoryFor(&States::Show));
    registry.Add<LoadBannerState>(factoryFor(&States::Load));
    registry.Add<HideBannerState>(factoryFor(&States::Hide));
    registry.Add<DestroyBannerState>(factoryFor(&States::Destroy));

    auto provider = CreateProvider(
        std::make_unique<StateMachine>(
            std::move(registry), factoryFor(&States::CreateContexts), locator, TypeIdOf<EntryBannerState>()),
        std::make_unique<ExtraDataService>(_factories->ExtraDataCommand, _factories->LocalExtraDataCommand), locator);
    states->Provider = provider.get();
    provider->AttachRefreshers(states->Refreshers);
    return provider;
}
