#pragma once

#include "ads/fullscreen/FullscreenAdProvider.h"
#include "ads/fullscreen/ShowHandlers.h"
#include "ads/providers/LoadResultHandler.h"

// Assembles a provider of interstitials or videos from the commands and handlers of a binding. Their factories are
// called for each load and each show; the builder is not needed after Build.
class FullscreenBuilder
{
public:
    FullscreenBuilder();
    virtual ~FullscreenBuilder() = default;

    // Each of the last three may be empty; the provider then does without that feature.
    FullscreenBuilder& WithLoadCommands(
        FullscreenFactory<ILoadCommand> startLoadCommand, FullscreenFactory<ILoadHandler> loadFinishAwaiter,
        FullscreenFactory<IFullscreenCreativeIdHandler> creativeIdHandler,
        FullscreenFactory<IFullscreenReloadedHandler> reloadedHandler,
        FullscreenFactory<IIsReadyCommand> isReadyCommand);
    // The last two may be missing.
    FullscreenBuilder& WithShowCommands(
        FullscreenFactory<IShowCommand> startShowCommand, FullscreenFactory<IShowHandler> showFinishAwaiter,
        FullscreenFactory<IRevenueHandler> revenueHandler, FullscreenFactory<IClickHandler> clickHandler);
    FullscreenBuilder& WithExtraDataCommand(
        ExtraDataService::Factory extraDataCommand, ExtraDataService::Factory localExtraDataCommand);

    std::unique_ptr<FullscreenAdProvider> Build(ServiceLocator& locator);

protected:
    virtual std::unique_ptr<FullscreenAdProvider> CreateProvider(
        std::unique_ptr<StateMachine> machine, std::unique_ptr<ExtraDataService> extraData,
        ServiceLocator& locator) = 0;

private:
    struct Factories;

    StateRegistry CreateStates(ServiceLocator& locator) const;

    std::shared_ptr<Factories> _factories;
};
