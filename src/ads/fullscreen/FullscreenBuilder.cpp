#include "ads/fullscreen/FullscreenBuilder.h"

#include "ads/contract/IAdUnitInvalidationHandler.h"
#include "ads/events/AdEventReporter.h"
#include "ads/fullscreen/FullscreenLoadStates.h"
#include "ads/fullscreen/FullscreenShowStates.h"
#include "ads/fullscreen/PlaceholderService.h"
#include "ads/kernel/AdWorld.h"
#include "ads/kernel/ServiceLocator.h"
#include "ads/providers/AdStateContext.h"
#include "ads/providers/LoadStateContext.h"
#include "ads/providers/ShowDataServiceInternal.h"
#include "ads/providers/ShowStateContext.h"

struct FullscreenBuilder::Factories
{
    FullscreenFactory<ILoadCommand> StartLoadCommand;
    FullscreenFactory<ILoadHandler> LoadFinishAwaiter;
    FullscreenFactory<IFullscreenCreativeIdHandler> CreativeIdHandler;
    FullscreenFactory<IFullscreenReloadedHandler> ReloadedHandler;
    FullscreenFactory<IIsReadyCommand> IsReadyCommand;
    FullscreenFactory<IShowCommand> StartShowCommand;
    FullscreenFactory<IShowHandler> ShowFinishAwaiter;
    FullscreenFactory<IRevenueHandler> RevenueHandler;
    FullscreenFactory<IClickHandler> ClickHandler;
    ExtraDataService::Factory ExtraDataCommand;
    ExtraDataService::Factory LocalExtraDataCommand;
};

namespace
{
// The cast is safe: the machine passes the FullscreenConfiguration with which its provider was initialised.
const FullscreenConfiguration& AsFullscreen(const AdFormatConfiguration& configuration)
{
    return static_cast<const FullscreenConfiguration&>(configuration);
}

template <class T>
std::unique_ptr<T> MakeOptional(const FullscreenFactory<T>& factory, const FullscreenConfiguration& unit)
{
    return factory ? factory(unit) : nullptr;
}

StateContexts CreateContexts(const AdFormatConfiguration& unit, const Clocks& clocks)
{
    return {
        std::make_shared<AdStateContext>(unit.Format, unit.AdUnit()),
        std::make_shared<ShowStateContext>(unit.Format, unit.AdUnit(), clocks),
        std::make_shared<LoadStateContext>(unit.Format, unit.AdUnit(), clocks),
        std::make_shared<BidfloorContext>(unit.Format, unit.AdUnit()),
    };
}
}

FullscreenBuilder::FullscreenBuilder() : _factories(std::make_shared<Factories>()) {}

FullscreenBuilder& FullscreenBuilder::WithLoadCommands(
    FullscreenFactory<ILoadCommand> startLoadCommand, FullscreenFactory<ILoadHandler> loadFinishAwaiter,
    FullscreenFactory<IFullscreenCreativeIdHandler> creativeIdHandler,
    FullscreenFactory<IFullscreenReloadedHandler> reloadedHandler, FullscreenFactory<IIsReadyCommand> isReadyCommand)
{
    _factories->StartLoadCommand = std::move(startLoadCommand);
    _factories->LoadFinishAwaiter = std::move(loadFinishAwaiter);
    _factories->CreativeIdHandler = std::move(creativeIdHandler);
    _factories->ReloadedHandler = std::move(reloadedHandler);
    _factories->IsReadyCommand = std::move(isReadyCommand);
    return *this;
}

FullscreenBuilder& FullscreenBuilder::WithShowCommands(
    FullscreenFactory<IShowCommand> startShowCommand, FullscreenFactory<IShowHandler> showFinishAwaiter,
    FullscreenFactory<IRevenueHandler> revenueHandler, FullscreenFactory<IClickHandler> clickHandler)
{
    _factories->StartShowCommand = std::move(startShowCommand);
    _factories->ShowFinishAwaiter = std::move(showFinishAwaiter);
    _factories->RevenueHandler = std::move(revenueHandler);
    _factories->ClickHandler = std::move(clickHandler);
    return *this;
}

FullscreenBuilder& FullscreenBuilder::WithExtraDataCommand(
    ExtraDataService::Factory extraDataCommand, ExtraDataService::Factory localExtraDataCommand)
{
    _factories->ExtraDataCommand = std::move(extraDataCommand);
    _factories->LocalExtraDataCommand = std::move(localExtraDataCommand);
    return *this;
}

std::unique_ptr<FullscreenAdProvider> FullscreenBuilder::Build(ServiceLocator& locator)
{
    const Clocks& clocks = locator.GetRequired<AdWorld>().Time;
    const auto contexts = [&clocks](const AdFormatConfiguration& unit) { return CreateContexts(unit, clocks); };
    auto provider = CreateProvider(
        std::make_unique<StateMachine>(CreateStates(locator), contexts, locator, TypeIdOf<PauseFullscreenState>()),
        std::make_unique<ExtraDataService>(_factories->ExtraDataCommand, _factories->LocalExtraDataCommand), locator);
    provider->AttachIsReadyCommandFactory(_factories->IsReadyCommand);
    return provider;
}

StateRegistry FullscreenBuilder::CreateStates(ServiceLocator& locator) const
{
    StateRegistry states;
    states.Add<EntryFullscreenState>([](const auto&) { return std::make_unique<EntryFullscreenState>(); });
    states.Add<PauseFullscreenState>([](const auto&) { return std::make_unique<PauseFullscreenState>(); });
    states.Add<LoadFullscreenState>(
        [&locator, factories = _factories](const AdFormatConfiguration& configuration)
        {
            const FullscreenConfiguration& unit = AsFullscreen(configuration);
            return std::make_unique<LoadFullscreenState>(
                locator.GetRequired<AdWorld>(), factories->StartLoadCommand(unit), factories->LoadFinishAwaiter(unit),
                [factories, &unit] { return MakeOptional(factories->CreativeIdHandler, unit); },
                unit.LoadConfiguration.value(), locator.GetRequired<AdEventReporter>());
        });
    states.Add<LoadFinishFullscreenState>(
        [&locator](const auto&)
        { return std::make_unique<LoadFinishFullscreenState>(locator.TryGet<IAdUnitInvalidationHandler>()); });
    states.Add<ReadyFullscreenState>(
        [factories = _factories](const AdFormatConfiguration& unit)
        {
            return std::make_unique<ReadyFullscreenState>(MakeOptional(factories->ReloadedHandler, AsFullscreen(unit)));
        });
    states.Add<ShowFullscreenState>(
        [&locator, factories = _factories](const AdFormatConfiguration& configuration)
        {
            const FullscreenConfiguration& unit = AsFullscreen(configuration);
            return std::make_unique<ShowFullscreenState>(
                factories->StartShowCommand(unit), factories->ShowFinishAwaiter(unit),
                MakeOptional(factories->RevenueHandler, unit), MakeOptional(factories->ClickHandler, unit),
                locator.GetRequired<PlaceholderService>(), locator.GetRequired<ShowDataServiceInternal>(),
                unit.ShowConfiguration.value().PlaceholderConfiguration, locator.GetRequired<AdEventReporter>());
        });
    states.Add<ShowFinishFullscreenState>(
        [&locator](const auto&)
        { return std::make_unique<ShowFinishFullscreenState>(locator.GetRequired<AdEventReporter>()); });
    return states;
}
