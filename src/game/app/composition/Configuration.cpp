#include "game/app/composition/Composition.h"

#include "base/container/Container.h"
#include "game/advertising/AdvertisingRemoteConfigs.h"
#include "game/analytics/SegmentationRemoteConfig.h"
#include "game/aquarium/AquariumRemoteConfig.h"
#include "game/config/GameDownloads.h"
#include "game/config/gates/SoftLaunchController.h"
#include "game/config/RemoteConfigService.h"
#include "game/connection/NoInternetBlockerRemoteConfig.h"
#include "game/consent/PreATTDialogRemoteConfig.h"
#include "game/consent/RateAppDialogRemoteConfig.h"
#include "game/daily/DailyLevelConfig.h"
#include "game/daily/WhirpoolCollectionRemoteConfig.h"
#include "game/dialogs/placements/PromotionDialogsPlacementsRemoteConfig.h"
#include "game/dialogs/queues/MainMenuDialogsRemoteConfig.h"
#include "game/dive/DepthSecretsRemoteConfig.h"
#include "game/events/EventScheduleRemoteConfig.h"
#include "game/events/FakeContestRemoteConfig.h"
#include "game/events/MarathonRemoteConfig.h"
#include "game/hints/NoMoneyHintBehaviourRemoteConfig.h"
#include "game/hints/RVCellHintRemoteConfig.h"
#include "game/levels/database/LevelsDatabaseRemoteConfig.h"
#include "game/levels/selection/LevelBalanceSystemConfig.h"
#include "game/levels/unlocking/UnLockerConfig.h"
#include "game/play/combo/ComboRemoteConfig.h"
#include "game/play/extras/BonusWordsConfig.h"
#include "game/play/wheel/zones/WordWheelConfig.h"
#include "game/profile/ProfileRemoteConfig.h"
#include "game/quests/QuestsRemoteConfig.h"
#include "game/rewards/RewardChestMechanicRemoteConfig.h"
#include "game/rewards/RouletteRemoteConfig.h"
#include "game/store/IAPMainRemoteConfig.h"
#include "game/teams/TeamsRemoteConfig.h"
#include "game/tournament/TournamentPrizeRemoteConfig.h"

void InstallConfiguration(Container& container)
{
    container.Bind<ServerHosts>();
    container.Bind<GameDownloads, WebResourceDownloader>();
    container.Bind<FirebaseProvider>();
    container.Bind<EarlyTestService>();
    container.Bind<RCConsts>();
    container.Bind<ConfigTexts>();
    container.Bind<RemoteConfigService, RemoteValues>().Eager();

    // The service finds its documents here. Those that features do not describe yet it keeps as they are.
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
    container.Bind<AquariumRemoteConfig, IJsonConfig>();
    container.Bind<SegmentationRemoteConfig, IJsonConfig>();
    container.Bind<PreATTDialogRemoteConfig, IJsonConfig>();
    container.Bind<RateAppDialogRemoteConfig, IJsonConfig>();
    container.Bind<DepthSecretsRemoteConfig, IJsonConfig>();
    container.Bind<EventScheduleRemoteConfig, IJsonConfig>();
    container.Bind<FakeContestRemoteConfig, IJsonConfig>();
    container.Bind<MarathonRemoteConfig, IJsonConfig>();
    container.Bind<NoMoneyHintBehaviourRemoteConfig, IJsonConfig>();
    container.Bind<RVCellHintRemoteConfig, IJsonConfig>();
    container.Bind<ProfileRemoteConfig, IJsonConfig>();
    container.Bind<QuestsRemoteConfig, IJsonConfig>();
    container.Bind<RewardChestMechanicRemoteConfig, IJsonConfig>();
    container.Bind<RouletteRemoteConfig, IJsonConfig>();
    container.Bind<IAPMainRemoteConfig, IJsonConfig>();
    container.Bind<TeamsRemoteConfig, IJsonConfig>();
    container.Bind<TournamentPrizeRemoteConfig, IJsonConfig>();
}
