#include "app/composition/Room.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/BiAnalytics.h"
#include "game/analytics/BiAnalyticsHelper.h"
#include "game/analytics/BiWordTrackers.h"
#include "game/analytics/SegmentationRemoteConfig.h"
#include "game/analytics/SegmentationService.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallAnalyticsForGame(Container& game)
{
    game.Bind<SegmentationRemoteConfig, IJsonConfig>();

    game.Bind<AppAnalytics>();
    game.Bind<BiAnalytics>();
    game.Bind<BiAnalyticsHelper>();
    game.Bind<BiWordsSelectedTracker>();
    game.Bind<BiWordInstantTracker>();
    game.Bind<AnalyticsPlayerSettings>();
    game.Bind<SegmentationService>();
}
}

Room AnalyticsRoom()
{
    return {.ForGame = InstallAnalyticsForGame};
}
