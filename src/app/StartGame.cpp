#include "app/StartGame.h"

#include "app/composition/Composition.h"
#include "app/start/AppBootstrap.h"
#include "app/start/SplashScreenController.h"
#include "base/log/Dbg.h"
#include "engine/app/App.h"
#include "engine/resources/Files.h"
#include "kit/config/documents/ConfigTexts.h"
#include "kit/player/DebugPlayerSettings.h"
#include "services/cloud/transports/CloudTransport.h"
#include "services/device/BuildSettings.h"

void StartGame(App& app, const Json& settings)
{
    Container& services = app.Services();
    InstallWorld(services);
    if (!settings.IsNull())
        services.Get<BuildSettings>().Replace(settings);

    // What another server's operator has published does not hold on this one.
    if (BasePlayerSettings::UseServer(services.Get<Preferences>(), services.Get<CloudTransport>().ServerId()))
        services.Get<Files>().Delete(ConfigTexts::CopiesFolder);
    InstallPlayerData(services);
    InstallRooms(services);
    Dbg::SetupLoggerEnabled(services.Get<DebugPlayerSettings>().EnabledEngineLogger());
    InstallTexts(services);
    InstallConfiguration(services);
    services.Bind<AppBootstrap>();
    services.Start();

    app.Show("Splash", [](Stage& stage) { SplashScreenController::Build(stage.Nodes.Root()); });
}
