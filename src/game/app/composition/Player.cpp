#include "game/app/composition/Composition.h"

#include "base/container/Container.h"
#include "engine/resources/TextResources.h"
#include "game/analytics/AppAnalytics.h"
#include "game/app/GlobalEventManager.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/consent/RateAppPlayerSettings.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/player/coins/CoinsCounterService.h"
#include "game/player/migrations/MigrationsManager.h"
#include "game/player/PlayerSettings.h"
#include "game/player/progress/PlayerProgressFigures.h"
#include "game/player/progress/PlayerProgressSettings.h"
#include "game/player/sessions/DailySessionCounterService.h"
#include "game/player/state/StateSaver.h"
#include "game/time/MyDtTime.h"
#include "game/time/timers/RealTimeTimerController.h"
#include "game/tournament/TournamentPlayerSettings.h"

void InstallPlayerData(Container& container)
{
    container.Bind<GlobalEventManager>();
    container.Bind<MyDtTime>();
    container.Bind<RealTimeTimerFactory>();
    container.Bind<StateSaver>();

    container.Bind<PacksConfig>();
    container.Bind<PlayerSettings>();
    container.Bind<PlayerProgressSettings>();
    container.Bind<PlayerProgressFigures>();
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
