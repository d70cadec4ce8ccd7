#include "app/composition/Room.h"
#include "game/consent/ATTProvider.h"
#include "game/consent/ConsentManager.h"
#include "game/consent/PreATTDialogRemoteConfig.h"
#include "game/consent/RateAppController.h"
#include "game/consent/RateAppDialogController.h"
#include "game/consent/RateAppDialogRemoteConfig.h"
#include "game/consent/ServiceConsentConsumerApplovin.h"
#include "game/consent/StorageUserGeoLocation.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallConsentForGame(Container& game)
{
    game.Bind<PreATTDialogRemoteConfig, IJsonConfig>();
    game.Bind<RateAppDialogRemoteConfig, IJsonConfig>();

    game.Bind<AndroidATTProvider, IATTProvider>();
    game.Bind<ConsentManager>();
    game.Bind<ServiceConsentConsumerApplovin>();
    game.Bind<RateAppController>();
    game.Bind<StorageUserGeoLocation, IStorageUserGeoLocation>();
}
}

Room ConsentRoom()
{
    return {.ForGame = InstallConsentForGame, .Dialogs = {DialogOf<RateAppDialogController>()}};
}
