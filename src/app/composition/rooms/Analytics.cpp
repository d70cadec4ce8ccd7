#include "app/composition/Room.h"
#include "app/journeys/JourneyAnalytics.h"
#include "game/analytics/ads/AdCreativeAnalyticsTracker.h"
#include "game/analytics/ads/CreativeInfo.h"
#include "game/analytics/AnalyticEventsRemoteConfig.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/attribution/AfMediaSourcesRemoteConfig.h"
#include "game/analytics/attribution/AppsFlyerUninstall.h"
#include "game/analytics/attribution/ConversionDataInfoStorageProvider.h"
#include "game/analytics/attribution/ConversionDataTracker.h"
#include "game/analytics/attribution/ConversionDataUserProperty.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/bi/BiWordInstantTracker.h"
#include "game/analytics/bi/BiWordsSelectedTracker.h"
#include "game/analytics/bi/GameStateProperties.h"
#include "game/analytics/conversion/ConversionDataProvider.h"
#include "game/analytics/conversion/PlayInstallReferrerProvider.h"
#include "game/analytics/OfflineTimeTracker.h"
#include "game/analytics/providers/AppMetricaAnalyticsProvider.h"
#include "game/analytics/providers/AppsFlyerAnalyticsProvider.h"
#include "game/analytics/providers/BiAnalyticsProvider.h"
#include "game/analytics/providers/FirebaseAnalyticsProvider.h"
#include "game/analytics/providers/UserDeviceAnalytics.h"
#include "game/analytics/skill/SegmentationPlayerSettings.h"
#include "game/analytics/skill/SegmentationRemoteConfig.h"
#include "game/analytics/skill/SegmentationService.h"
#include "services/store/InstallReferrer.h"

namespace
{
void InstallAnalyticsForGame(Container& game)
{
    game.Bind<AnalyticEventsRemoteConfig, IJsonConfig>();
    game.Bind<AfMediaSourcesRemoteConfig, IJsonConfig>();
    game.Bind<SegmentationRemoteConfig, IJsonConfig>();

    game.Bind<AppAnalytics>();
    game.Bind<AnalyticsPlayerSettings>();
    game.Bind<AdCreativePlayerSettings>();
    game.Bind<AdCreativeAnalyticsTracker>();
    game.Bind<OfflineTimeTracker>();
    game.Bind<UserDeviceAnalytics>();

    // Providers start and receive events in this order. The one for our own server comes last.
    game.Bind<FirebaseAnalyticsProvider, IAnalyticsProvider>();
    game.Bind<AppMetricaAnalyticsProvider, IAnalyticsProvider>();
    game.Bind<AppsFlyerAnalyticsProvider, IAnalyticsProvider>();
    game.Bind<BiAnalyticsProvider>();

    game.Bind<AppsFlyerListener>();
    game.Bind<AppsFlyerUninstallAndroid, AppsFlyerUninstallBase>();
    game.Bind<AppsFlyerUninstall>();
    game.Bind<ConversionDataInfoStorageProvider, IConversionDataInfoStorageProvider>();
    game.Bind<ConversionDataUserProperty>();
    game.Bind<LocalInstallReferrer, IInstallReferrer>();
    game.Bind<PlayInstallReferrerProvider>();
    game.Bind<GameConversionDataProvider, IConversionDataProvider>();
    game.Bind<ConversionDataTracker>();

    game.Bind<BiAnalyticsHelper>();
    game.Bind<GameStateProperties>();
    game.Bind<BiWordsSelectedTracker>();
    game.Bind<BiWordInstantTracker>();

    game.Bind<SegmentationPlayerSettings>();
    game.Bind<SegmentationService>();
}

std::unique_ptr<JourneyWorldPart> MakeJourneyAnalytics(JourneyWorld&)
{
    return std::make_unique<JourneyAnalytics>();
}
}

Room AnalyticsRoom()
{
    return {.InstallForGame = InstallAnalyticsForGame, .MakeWorldPart = MakeJourneyAnalytics};
}
