#include "ads/mediation/MaxCompositors.h"

#include "ads/banner/BannerBuilder.h"
#include "ads/fullscreen/FullscreenBuilder.h"
#include "ads/kernel/AdWorld.h"
#include "ads/mediation/MaxSdkCommands.h"
#include "ads/mediation/MaxSdkHandlers.h"

namespace
{
using FormatCallbacks = std::shared_ptr<MaxFormatCallbacks>;

// Hands the parameters of its ad unit to the mediation before the first load.
class MaxFullscreenAdProvider : public FullscreenAdProvider
{
public:
    using FullscreenAdProvider::FullscreenAdProvider;

protected:
    Task<> BeforeInitialize(FullscreenConfiguration configuration) override
    {
        if (!configuration.AdUnitConfiguration || !configuration.AdUnitConfiguration->ExtraParams)
            co_return;
        const ExtraParamsConfiguration& params = *configuration.AdUnitConfiguration->ExtraParams;
        if (params.ExtraParams)
            for (const auto& entry : *params.ExtraParams)
                co_await SetExtraData(entry.first, entry.second);
        if (params.LocalExtraParams)
            for (const auto& entry : *params.LocalExtraParams)
                co_await SetLocalExtraData(entry.first, entry.second);
    }
};

class MaxFullscreenBuilder : public FullscreenBuilder
{
    std::unique_ptr<FullscreenAdProvider> CreateProvider(
        std::unique_ptr<StateMachine> machine, std::unique_ptr<ExtraDataService> extraData, ServiceLocator&) override
    {
        return std::make_unique<MaxFullscreenAdProvider>(std::move(machine), std::move(extraData));
    }
};

class MaxBannerBuilder : public BannerBuilder
{
    std::unique_ptr<BannerAdProvider> CreateProvider(
        std::unique_ptr<StateMachine> machine, std::unique_ptr<ExtraDataService> extraData, ServiceLocator&) override
    {
        return std::make_unique<BannerAdProvider>(std::move(machine), std::move(extraData));
    }
};

FullscreenFactory<ILoadHandler> CreateLoadAwaitersFunc(AdWorld& world, FormatCallbacks callbacks)
{
    return [&world, callbacks](const FullscreenConfiguration& configuration)
    {
        const std::string unit = configuration.AdUnit();
        return std::make_unique<LoadResultHandler>(
            world, configuration.LoadConfiguration, std::make_unique<MaxFullscreenLoadSuccessHandler>(callbacks, unit),
            std::make_unique<MaxFullscreenLoadFailedHandler>(callbacks, unit));
    };
}

FullscreenFactory<IShowHandler> CreateShowSessionHandlerFunc(AdWorld& world, FormatCallbacks callbacks, bool hasReward)
{
    return [&world, callbacks, hasReward](const FullscreenConfiguration& configuration) -> std::unique_ptr<IShowHandler>
    {
        const std::string unit = configuration.AdUnit();
        const ShowConfiguration& show = configuration.ShowConfiguration.value();
        auto hidden = std::make_unique<MaxFullscreenHiddenHandler>(callbacks, unit);
        auto failed = std::make_unique<MaxFullscreenDisplayFailedHandler>(callbacks, unit);
        if (!hasReward)
            return std::make_unique<InterShowHandler>(world, show, std::move(hidden), std::move(failed));
        return std::make_unique<RewardShowHandler>(
            world, show, std::move(failed), std::move(hidden),
            std::make_unique<MaxFullscreenReceivedRewardHandler>(callbacks, unit));
    };
}

BannerFactory<ILoadHandler> CreateBannerLoadAwaiterFunc(AdWorld& world, FormatCallbacks callbacks, bool hasLimit)
{
    return [&world, callbacks, hasLimit](const BannerConfiguration& configuration)
    {
        const std::string unit = configuration.AdUnit();
        const auto& load = configuration.LoadConfiguration;
        return std::make_unique<BannerLoadResultHandler>(
            world, std::make_unique<MaxBannerLoadSuccessHandler>(callbacks, unit),
            std::make_unique<MaxBannerLoadFailureHandler>(callbacks, unit),
            hasLimit && load ? load->NoResultTimeout : 0);
    };
}
}

std::unique_ptr<IAdProvider> MaxFullscreenCompositor::Build(ServiceLocator& locator)
{
    const MediationFormat format = _hasReward ? MediationFormat::Rewarded : MediationFormat::Interstitial;
    const FormatCallbacks callbacks = locator.GetRequired<MaxCallbackRegistry>().Of(format);
    auto& sdk = locator.GetRequired<IMediationSdk>();
    auto& world = locator.GetRequired<AdWorld>();

    return MaxFullscreenBuilder()
        .WithLoadCommands(
            MaxCommandFactory<MaxLoadCommand>(sdk, format), CreateLoadAwaitersFunc(world, callbacks),
            MaxHandlerFactory<MaxFullscreenCreativeIdHandler>(callbacks),
            MaxHandlerFactory<MaxFullscreenReloadedHandler>(callbacks),
            MaxCommandFactory<MaxIsReadyCommand>(sdk, format))
        .WithShowCommands(
            MaxCommandFactory<MaxShowCommand>(sdk, format), CreateShowSessionHandlerFunc(world, callbacks, _hasReward),
            MaxHandlerFactory<MaxFullscreenRevenueHandler>(callbacks),
            MaxHandlerFactory<MaxFullscreenClickedHandler>(callbacks))
        .WithExtraDataCommand(
            MaxCommandFactory<MaxSetUnitExtraDataCommand>(sdk, format),
            MaxCommandFactory<MaxSetLocalExtraDataCommand>(sdk, format))
        .Build(locator);
}

std::unique_ptr<IAdProvider> MaxBannerCompositor::Build(ServiceLocator& locator)
{
    constexpr MediationFormat format = MediationFormat::Banner;
    const FormatCallbacks callbacks = locator.GetRequired<MaxCallbackRegistry>().Banner();
    auto& sdk = locator.GetRequired<IMediationSdk>();
    auto& world = locator.GetRequired<AdWorld>();

    return MaxBannerBuilder()
        .WithCreateCommands(MaxCommandFactory<MaxBannerCreateCommand>(sdk, format))
        .WithShowCommands(
            MaxCommandFactory<MaxBannerShowCommand>(sdk, format), MaxCommandFactory<MaxBannerLoadCommand>(sdk, format),
            MaxCommandFactory<MaxBannerSetAutoRefreshCommand>(sdk, format),
            MaxHandlerFactory<MaxBannerRevenueHandler>(callbacks),
            MaxHandlerFactory<MaxBannerClickedHandler>(callbacks),
            MaxCommandFactory<MaxBannerSetCustomDataCommand>(sdk, format))
        .WithLoadResultAwaiter(CreateBannerLoadAwaiterFunc(world, callbacks, true))
        .WithLoadEventsAwaiter(CreateBannerLoadAwaiterFunc(world, callbacks, false))
        .WithCreativeIdHandler(MaxHandlerFactory<MaxBannerCreativeIdHandler>(callbacks))
        .WithHideCommands(
            MaxCommandFactory<MaxBannerHideCommand>(sdk, format),
            MaxCommandFactory<MaxBannerDestroyCommand>(sdk, format))
        .WithExtraDataCommand(
            MaxCommandFactory<MaxBannerSetExtraDataCommand>(sdk, format),
            MaxCommandFactory<MaxBannerSetLocalExtraDataCommand>(sdk, format))
        .Build(locator);
}

AdController::Compositors MakeMaxCompositors()
{
    return {
        {AdFormat::Banner, std::make_shared<MaxBannerCompositor>()},
        {AdFormat::Inter, std::make_shared<MaxInterstitialCompositor>()},
        {AdFormat::Reward, std::make_shared<MaxRewardedCompositor>()}};
}
