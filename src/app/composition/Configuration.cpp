#include "app/composition/Composition.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/config/documents/ConfigTexts.h"
#include "kit/config/documents/IJsonConfig.h"
#include "kit/config/experiments/EarlyTestService.h"
#include "kit/config/GameDownloads.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/config/gates/SoftLaunchRemoteConfig.h"
#include "kit/config/IRemoteConfigOnLoadedListener.h"
#include "kit/config/RCConsts.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/config/RemoteValues.h"
#include "kit/config/ServerHosts.h"
#include "services/web/WebResourceDownloader.h"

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
