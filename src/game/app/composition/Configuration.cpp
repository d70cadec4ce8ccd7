#include "game/app/composition/Composition.h"

#include "base/container/Container.h"
#include "game/advertising/AdvertisingRemoteConfigs.h"
#include "game/config/GameDownloads.h"
#include "game/config/gates/SoftLaunchController.h"
#include "game/config/RemoteConfigService.h"
#include "game/connection/NoInternetBlockerRemoteConfig.h"
#include "game/daily/DailyLevelConfig.h"
#include "game/daily/WhirpoolCollectionRemoteConfig.h"
#include "game/dialogs/placements/PromotionDialogsPlacementsRemoteConfig.h"
#include "game/dialogs/queues/MainMenuDialogsRemoteConfig.h"
#include "game/levels/database/LevelsDatabaseRemoteConfig.h"
#include "game/levels/selection/LevelBalanceSystemConfig.h"
#include "game/levels/unlocking/UnLockerConfig.h"
#include "game/play/combo/ComboRemoteConfig.h"
#include "game/play/extras/BonusWordsConfig.h"
#include "game/play/wheel/WordWheelConfig.h"

void InstallConfiguration(Container& container)
{
    container.Bind<ServerHosts>();
    container.Bind<GameDownloads, WebResourceDownloader>();
    container.Bind<FirebaseProvider>();
    container.Bind<EarlyTestService>();
    container.Bind<RCConsts>();
    container.Bind<ConfigTexts>();
    container.Bind<RemoteConfigService, RemoteValues>().Eager();

    // Documents with a reader. The service finds them here; all others it keeps as they are.
    container.Bind<WordWheelRemoteConfig, IJsonConfig>();
    container.Bind<BonusWordsRemoteConfig, IJsonConfig>();
    container.Bind<ComboRemoteConfig, IJsonConfig>();
    container.Bind<MainMenuDialogsRemoteConfig, IJsonConfig>();
    container.Bind<PromotionDialogsPlacementsRemoteConfig, IJsonConfig>();
    container.Bind<StaticDialogsPlacementsRemoteConfig, IJsonConfig>();
    container.Bind<SoftLaunchRemoteConfig, IJsonConfig>();
    container.Bind<AdvertisingInitTimeoutRemoteConfig, IJsonConfig>();
    container.Bind<AdMediationRemoteConfig, IJsonConfig>();
    container.Bind<AdBlockerRemoteConfig, IJsonConfig>();
    container.Bind<LevelsDatabaseCommonRemoteConfig, IJsonConfig>();
    container.Bind<LevelsDatabaseCrosswordRemoteConfig, IJsonConfig>();
    container.Bind<NoInternetBlockerRemoteConfig, IJsonConfig>();
    container.Bind<WhirpoolCollectionRemoteConfig, IJsonConfig>();
    container.Bind<RuvuvovodDailyLevelRemoteConfig, IJsonConfig>();
    container.Bind<LevelBalanceSystemRemoteConfig, IJsonConfig>();
    container.Bind<GameElementsUnlockRemoteConfig, IJsonConfig>();
}
