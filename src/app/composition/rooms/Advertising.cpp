#include "app/composition/Room.h"
#include "app/journeys/JourneyAds.h"
#include "game/advertising/activities/ActivitiesDialogController.h"
#include "game/advertising/AdPlaceholderView.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/AdsPlayerSettings.h"
#include "game/advertising/Advertise.h"
#include "game/advertising/AdvertisingRemoteConfigs.h"
#include "game/advertising/AdvertisingRules.h"
#include "game/advertising/CompleteLevelInterstitial.h"
#include "game/advertising/house/HouseAds.h"
#include "game/advertising/house/HouseBanner.h"
#include "game/advertising/MaxExtraData.h"
#include "game/advertising/reports/AdAnalyticsService.h"
#include "game/advertising/reports/AdRewardedAnalyticsContext.h"
#include "game/advertising/rewarded/RewardedVideoPlayer.h"
#include "game/advertising/RewardedAdAvailableEventService.h"
#include "game/analytics/revenue/AdRevenueLevelsIntervals.h"
#include "game/analytics/revenue/AdRevenueService.h"
#include "kit/config/documents/IJsonConfig.h"
#include "services/ads/LocalAdBlocker.h"
#include "services/ads/LocalHeaderBidding.h"
#include "services/ads/LocalMediation.h"

namespace
{
// A build for phones binds the real services here.
void InstallAdServices(Container& game)
{
    // Journeys bind their own switches before the game starts.
    if (!game.TryGet<MediationSwitches>())
        game.Bind<MediationSwitches>();
    game.Bind<HouseAds, IHouseAdsPresenter>();
    game.Bind<LocalMediation, IMediationSdk>();
    game.Bind<LocalAdBlocker, IAdBlockerSdk>();
    game.Bind<LocalHeaderBidding, IHeaderBiddingSdk>();
}

void InstallAdvertisingForGame(Container& game)
{
    InstallAdServices(game);

    game.Bind<AdvertisingRemoteConfig, IJsonConfig>();
    game.Bind<AdvertisingInitTimeoutRemoteConfig, IJsonConfig>();
    game.Bind<AdMediationRemoteConfig, IJsonConfig>();
    game.Bind<AmazonSettingsRemoteConfig, IJsonConfig>();
    game.Bind<AdBlockerRemoteConfig, IJsonConfig>();
    game.Bind<RevenueLevelsIntervalsRemoteConfig, IJsonConfig>();

    game.Bind<AdsPlayerSettings>();
    game.Bind<AdvertisingRules>();
    game.Bind<Advertise>();
    game.Bind<MaxExtraData, IAdExtraData>();
    game.Bind<AdRewardedAnalyticsContext>();
    game.Bind<AdAnalyticsService>();
    game.Bind<RevenuePlayerSettings>();
    game.Bind<AdRevenueLevelsIntervals>();
    game.Bind<AdRevenueService>();
    game.Bind<RewardedAdAvailableEventService>();
}

void InstallAdvertisingForScene(Container& scene, Node& root)
{
    HouseBanner::Build(root);
    scene.BindInstance(AdPlaceholderView::Build(root));
    scene.Bind<AdBannerController, IDialogsBanner>();
    scene.Bind<AdInterstitialController>();
    scene.Bind<AdRewardedController>();
    scene.Bind<RewardedVideoPlayer>();
    scene.Bind<AdsController>();
    scene.Bind<CompleteLevelInterstitial>();
}
}

Room AdvertisingRoom()
{
    return {
        .InstallForGame = InstallAdvertisingForGame,
        .InstallForScene = InstallAdvertisingForScene,
        .Dialogs = {DialogOf<ActivitiesDialogController>()},
        .MakeWorldPart = [](JourneyWorld& world) -> std::unique_ptr<JourneyWorldPart>
        { return std::make_unique<JourneyAds>(world); },
    };
}
