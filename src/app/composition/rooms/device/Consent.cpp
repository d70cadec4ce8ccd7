#include "app/composition/Room.h"
#include "app/journeys/JourneyConsent.h"
#include "game/consent/ConsentFormPresenter.h"
#include "game/consent/ConsentManager.h"
#include "game/consent/PrivacySettingsRow.h"
#include "game/consent/ProviderUserGeoLocation.h"
#include "game/consent/rating/RateAppController.h"
#include "game/consent/rating/RateAppDialogController.h"
#include "game/consent/rating/RateAppDialogControllerV2.h"
#include "game/consent/ServiceConsentConsumerApplovin.h"
#include "game/consent/terms/ProviderConsentPolicyTermsUse.h"
#include "game/consent/tracking/ATTProvider.h"
#include "game/consent/tracking/PreATTDialogRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"
#include "services/store/ReviewService.h"

namespace
{
void InstallConsentForGame(Container& game)
{
    game.Bind<PreATTDialogRemoteConfig, IJsonConfig>();
    game.Bind<RateAppDialogRemoteConfig, IJsonConfig>();
    game.Bind<ConsentPlayerSettings>();
    game.Bind<ProviderUserGeoLocation, IProviderUserGeoLocation>();

    game.Bind<ConsentFormPresenter, IConsentFormPresenter>();
    game.Bind<LocalConsentAnswer, IStoredConsent>();
    game.Bind<LocalConsentService, IConsentService>();
    game.Bind<ProviderConsentPolicyTermsUse>();
    game.Bind<RemoteConfigConsentCooldown, IConfigConsentCooldown>();
    game.Bind<ServiceConsentConsumerApplovin>();
    game.Bind<ConsentManager>();
    game.Bind<AndroidATTProvider, IATTProvider>();

    game.Bind<LocalReviewService, IReviewService>();
    game.Bind<AndroidRateAppNativeProvider, IRateAppNativeProvider>();
}

void InstallConsentForScene(Container& scene, Node&)
{
    scene.Bind<PrivacySettingsRow, ISettingsFeature>();
    scene.Bind<RateAppController>();
}
}

Room ConsentRoom()
{
    return {
        .InstallForGame = InstallConsentForGame,
        .InstallForScene = InstallConsentForScene,
        .Dialogs = {DialogOf<RateAppDialogController>(), DialogOf<RateAppDialogControllerV2>()},
        .MakeWorldPart = [](JourneyWorld&) -> std::unique_ptr<JourneyWorldPart>
        { return std::make_unique<JourneyConsent>(); },
    };
}
