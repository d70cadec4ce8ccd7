#pragma once

#include "ads/banner/BannerAdProvider.h"
#include "ads/providers/LoadResultHandler.h"

// Makes a command or a handler for one ad unit.
template <class T>
using BannerFactory = std::function<std::unique_ptr<T>(const BannerConfiguration&)>;

// Assembles a banner provider from the commands and handlers of a binding. It needs the factories of create, show,
// hide, destroy and auto-refresh; without any other that step is left out. The builder itself may go after Build.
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
    // For the loads that the library asks for: with the configuration's limit.
    BannerBuilder& WithLoadResultAwaiter(BannerFactory<ILoadHandler> factory);
    // For the loads that the service makes by itself: without a limit.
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
