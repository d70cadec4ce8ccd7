#pragma once

#include "ads/banner/BannerAdProvider.h"
#include "ads/providers/LoadResultHandler.h"

// Makes a command or a handler for one ad unit.
template <class T>
using BannerFactory = std::function<std::unique_ptr<T>(const BannerConfiguration&)>;

// Assembles a banner provider from the commands and handlers of a binding. Create, show, hide, destroy and auto-refresh
// need a factory; any other step without one is skipped. The builder is not needed after Build.
class BannerBuilder
{
public:
    BannerBuilder();
    virtual ~BannerBuilder() = default;

    BannerBuilder& WithCreateCommands(BannerFactory<IBannerCreateCommand> createCommand);
    BannerBuilder& WithShowCommands(
        BannerFactory<IBannerShowCommand> showCommand, BannerFactory<IBannerLoadCommand> loadCommand,
        BannerFactory<IBannerSetAutoRefreshCommand> setAutoRefreshCommand,
        BannerFactory<IRevenueHandler> revenueHandler, BannerFactory<IClickHandler> clickHandler,
        BannerFactory<IBannerSetCustomDataCommand> setCustomDataCommand);
    // For loads that the library requests; they have the time limit of the configuration.
    BannerBuilder& WithLoadResultAwaiter(BannerFactory<ILoadHandler> factory);
    // For loads that the mediation service starts by itself; they have no time limit.
    BannerBuilder& WithLoadEventsAwaiter(BannerFactory<ILoadHandler> factory);
    BannerBuilder& WithCreativeIdHandler(BannerFactory<IBannerCreativeIdHandler> factory);
    BannerBuilder& WithHideCommands(
        BannerFactory<IBannerHideCommand> hideCommand, BannerFactory<IBannerDestroyCommand> destroyCommand);
    BannerBuilder& WithExtraDataCommand(
        ExtraDataService::Factory extraDataCommand, ExtraDataService::Factory localExtraDataCommand);

    std::unique_ptr<BannerAdProvider> Build(ServiceLocator& locator);

protected:
    virtual std::unique_ptr<BannerAdProvider> CreateProvider(
        std::unique_ptr<StateMachine> machine, std::unique_ptr<ExtraDataService> extraData,
        ServiceLocator& locator) = 0;

private:
    struct Factories;
    class States;

    std::shared_ptr<Factories> _factories;
};
