#include "game/app/StartGame.h"

#include "base/log/Dbg.h"
#include "engine/app/App.h"
#include "game/app/Configuration.h"
#include "game/app/Neighbours.h"
#include "game/app/PlayerServices.h"
#include "game/app/start/AppBootstrap.h"
#include "game/app/start/SplashScreenController.h"
#include "game/player/PlayerSettings.h"
#include "game/texts/Texts.h"
#include "services/cloud/CloudBackend.h"
#include "services/cloud/LocalRemoteConfiguration.h"
#include "services/consent/LocalConsent.h"
#include "services/device/InternetConnectionInfoService.h"

void StartGame(App& app)
{
    Container& services = app.Services();
    services.Bind<LocalCloudBackend, ICloudBackend>();
    services.Bind<LocalRemoteConfiguration, IRemoteConfiguration>();
    services.Bind<LocalConsentForm, IConsentForm>();
    services.Bind<LocalNotificationPermission, INotificationPermission>();
    services.Bind<InternetConnectionInfoService>();

    InstallPlayerData(services);
    InstallNeighbours(services);
    Dbg::SetupLoggerEnabled(services.Get<PlayerSettings>().EnabledEngineLogger());
    InstallTexts(services);
    InstallConfiguration(services);
    services.Bind<AppBootstrap>();
    services.Start();

    app.Show("Splash", [](Stage& stage) { SplashScreenController::Build(stage.Nodes.Root()); });
}
