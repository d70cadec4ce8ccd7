#include "app/composition/Composition.h"

#include "base/container/Container.h"
#include "services/cloud/CloudBackend.h"
#include "services/cloud/LocalRemoteConfiguration.h"
#include "services/consent/LocalConsent.h"
#include "services/device/BuildSettings.h"
#include "services/device/InternetConnectionInfoService.h"
#include "services/store/OnlineServices.h"

void InstallWorld(Container& container)
{
    container.Bind<BuildSettings>();
    container.Bind<LocalCloudBackend, ICloudBackend>();
    container.Bind<LocalRemoteConfiguration, IRemoteConfiguration>();
    container.Bind<LocalConsentForm, IConsentForm>();
    container.Bind<LocalNotificationPermission, INotificationPermission>();
    container.Bind<LocalOnlineServices, IOnlineServices>();
    container.Bind<InternetConnectionInfoService>();
}
