#include "app/composition/Room.h"
#include "game/advertising/AdRevenueService.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/Advertise.h"
#include "game/advertising/AdvertisingRemoteConfigs.h"
#include "game/advertising/CompleteLevelInterstitial.h"
#include "game/advertising/RewardedAdAvailableEventService.h"
#include "game/queues/PlannedDialogs.h"
#include "kit/config/documents/IJsonConfig.h"
#include "kit/dialogs/DialogSurroundings.h"

namespace
{
void InstallAdvertisingForGame(Container& game)
{
    game.Bind<AdvertisingInitTimeoutRemoteConfig, IJsonConfig>();
    game.Bind<AdMediationRemoteConfig, IJsonConfig>();
    game.Bind<AdBlockerRemoteConfig, IJsonConfig>();

    game.Bind<Advertise>();
    game.Bind<AdBannerController, IDialogsBanner>();
    game.Bind<AdsController>();
    game.Bind<AdRevenueService>();
    game.Bind<RewardedAdAvailableEventService>();
    game.Bind<CompleteLevelInterstitial>();
}
}

Room AdvertisingRoom()
{
    return {
        .ForGame = InstallAdvertisingForGame,
        .Dialogs = {DialogOf<ActivitiesDialogController>()},
    };
}
