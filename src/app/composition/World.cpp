#include "app/composition/Composition.h"

#include "base/container/Container.h"
#include "base/log/Logger.h"
#include "services/analytics/AppMetrics.h"
#include "services/analytics/Attribution.h"
#include "services/analytics/CloudAnalytics.h"
#include "services/analytics/LocalAnalyticsBackend.h"
#include "services/cloud/client/CloudAuth.h"
#include "services/cloud/client/CloudConnection.h"
#include "services/cloud/client/CloudDocuments.h"
#include "services/cloud/client/CloudListeners.h"
#include "services/cloud/client/CloudRemoteConfiguration.h"
#include "services/cloud/client/CloudSession.h"
#include "services/cloud/client/CloudTree.h"
#include "services/device/BuildSettings.h"
#include "services/device/DeviceAudio.h"
#include "services/device/InternetConnectionInfoService.h"
#include "services/meanings/LocalMeaningsHost.h"
#include "services/store/LocalStore.h"
#include "services/store/OnlineServices.h"

void InstallWorld(Container& container)
{
    container.Bind<BuildSettings>();
    container.Bind<CloudSession>();
    container.Bind<CloudConnection>();
    container.Bind<CloudListeners>();
    container.Bind<CloudAuth>();
    container.Bind<CloudDocuments>();
    container.Bind<CloudTree>();
    container.Bind<CloudRemoteConfiguration>();
    container.Bind<LocalOnlineServices, IOnlineServices>();
    container.Bind<StoreLedger>();
    container.Bind<LocalStore, IStoreService>();
    container.Bind<InternetConnectionInfoService>();
    container.Bind<LocalMeaningsHost>();
    container.Bind<DeviceAudio>();
    container.Bind<Log>();

    container.Bind<LocalAnalyticsBackend>();
    container.Bind<LocalAppMetrics, IAppMetrics>();
    container.Bind<LocalAttribution, IAttribution>();
    container.Bind<LocalCloudAnalytics, ICloudAnalytics>();
    container.Bind<LocalCrashReporter, ICrashReporter>();
    container.Bind<LocalMessaging, IMessaging>();
}
