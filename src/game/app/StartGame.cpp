#include "game/app/StartGame.h"

#include "base/log/Dbg.h"
#include "engine/app/App.h"
#include "game/app/composition/Composition.h"
#include "game/app/start/AppBootstrap.h"
#include "game/app/start/SplashScreenController.h"
#include "game/player/PlayerSettings.h"

void StartGame(App& app)
{
    Container& services = app.Services();
    InstallWorld(services);

    InstallPlayerData(services);
    InstallNeighbours(services);
    Dbg::SetupLoggerEnabled(services.Get<PlayerSettings>().EnabledEngineLogger());
    InstallTexts(services);
    InstallConfiguration(services);
    services.Bind<AppBootstrap>();
    services.Start();

    app.Show("Splash", [](Stage& stage) { SplashScreenController::Build(stage.Nodes.Root()); });
}
