#include "app/composition/Composition.h"
#include "kit/config/GameDownloads.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/config/RemoteConfigService.h"

void InstallConfiguration(Container& container)
{
    container.Bind<ServerHosts>();
    container.Bind<GameDownloads, WebResourceDownloader>();
    container.Bind<FirebaseProvider>();
    container.Bind<EarlyTestService>();
    container.Bind<RCConsts>();
    container.Bind<ConfigTexts>();
    container.Bind<RemoteConfigService, RemoteValues>().Eager();

    // RemoteConfigService finds all documents through IJsonConfig. Each room binds its own.
    container.Bind<SoftLaunchRemoteConfig, IJsonConfig>();
    container.Bind<SoftLaunchController, IRemoteConfigOnLoadedListener>();
}
