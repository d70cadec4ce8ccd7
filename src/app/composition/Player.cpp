#include "app/composition/Composition.h"

#include "app/migrations/MigrationsManager.h"
#include "base/container/Container.h"
#include "engine/resources/TextResources.h"
#include "game/analytics/AppAnalytics.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/consent/rating/RateAppPlayerSettings.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/progress/PlayerStatistics.h"
#include "game/progress/SessionPlayerSettings.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/player/DebugPlayerSettings.h"
#include "kit/player/PlayerSettings.h"
#include "kit/player/state/SaveContainer.h"
#include "kit/time/MyDtTime.h"
#include "kit/time/timers/RealTimeTimerController.h"

void InstallPlayerData(Container& container)
{
    container.Bind<GlobalEventManager>();
    container.Bind<MyDtTime>();
    container.Bind<RealTimeTimerFactory>();
    container.Bind<SaveContainer>();

    container.Bind<PacksConfig>();
    container.Bind<PlayerSettings>();
    container.Bind<DebugPlayerSettings>();
    container.Bind<SessionPlayerSettings>();
    container.Bind<PlayerProgressSettings>();
    container.Bind<PlayerStatistics>();
    container.Bind<DailyLevelPlayerSettings>();
    container.Bind<CollectionsPlayerSettings>();
    container.Bind<RateAppPlayerSettings>();
    container.Bind<TournamentPlayerSettings>();
    container.Bind<AquariumsMetaInfo>();
    container.Bind<AquariumPlayerSettings>();
    container.Bind<MigrationsManager>();
}

void InstallPlayerServices(Container& scene)
{
    scene.Get<MigrationsManager>().UpdatePlayerSettings();
    scene.Bind<CoinsCounterService>().Eager();
    scene.Bind<DailySessionCounterService>().Eager();
}
