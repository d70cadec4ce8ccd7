#include "app/StartGame.h"

#include "app/composition/Composition.h"
#include "app/start/AppBootstrap.h"
#include "app/start/SplashScreenController.h"
#include "base/log/Dbg.h"
#include "bi/BiSettings.h"
#include "bi/data/BiSavedKeys.h"
#include "bi/data/InternalDataContainer.h"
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

    // What another server's operator has published does not hold on this one, and reports that were still on their way
    // to that server are not for this one.
    auto& preferences = services.Get<Preferences>();
    if (BasePlayerSettings::UseServer(preferences, services.Get<CloudTransport>().ServerId()))
    {
        for (const char* folder : {ConfigTexts::CopiesFolder, Bi::BiFilePaths::ModuleRootFolderName})
            services.Get<Files>().Delete(folder);
        // Each start reports how long the last session was.
        Bi::InternalDataContainer(preferences).Delete(Bi::BiSavedKeys::EndSessionEventData);
    }
    InstallPlayerData(services);
    InstallRooms(services);
    Dbg::SetupLoggerEnabled(services.Get<DebugPlayerSettings>().EnabledEngineLogger());
    InstallTexts(services);
    InstallConfiguration(services);
    services.Bind<AppBootstrap>();
    services.Start();

    app.Show("Splash", [](Stage& stage) { SplashScreenController::Build(stage.Nodes.Root()); });
}
