#include "bi/properties/PropertyBuilder.h"

#include "bi/BiSettings.h"
#include "bi/data/BiSavedKeys.h"
#include "bi/properties/CountryCodeProperty.h"
#include "bi/properties/Segmentation.h"
#include "bi/properties/TimeProperties.h"
#include "services/device/BuildInfoService.h"

namespace Bi
{
Properties BuildSystemProperties(
    const BiWorld& world, IDataContainer& data, IInternalLogger& logger, const IBiSegmentationService* segmentation)
{
    using std::make_unique;
    const BiSettings& settings = world.Settings;
    const BuildInfoService build(world.Machine);

    Properties list;
    list.push_back(make_unique<EventIdProperty>());
    list.push_back(make_unique<FixedProperty>("build_version", settings.AppVersion));
    list.push_back(make_unique<FixedProperty>("build_number", build.GetVersionCode()));
    list.push_back(make_unique<DeviceTimeProperty>(world.Time));
    list.push_back(make_unique<FixedProperty>("platform", world.Machine.Platform));
    list.push_back(make_unique<TimeZoneProperty>(world.Time));
    list.push_back(make_unique<FixedProperty>("app_id", settings.AppId));
    list.push_back(make_unique<InstallVersionProperty>(data, settings.AppVersion));
    list.push_back(make_unique<SavedProperty>("ab_test_group", data, BiSavedKeys::AbTestGroup, ""));
    list.push_back(make_unique<InstallNumberProperty>(data, build.GetVersionCode()));
    list.push_back(make_unique<ActiveDayProperty>(data, world.Time));
    list.push_back(make_unique<FirstLaunchDateProperty>(data, world.Time));
    list.push_back(make_unique<DayFromInstallProperty>(data, world.Time));
    list.push_back(make_unique<SavedProperty>("appmetrica_id", data, BiSavedKeys::AppmetricaId, ""));
    list.push_back(make_unique<SavedProperty>("appsflyer_id", data, BiSavedKeys::AppsflyerId, ""));
    list.push_back(make_unique<SavedProperty>("is_test", data, BiSavedKeys::IsTest, false));
    list.push_back(make_unique<PlaytimeSecondsProperty>(settings, data, world.Time));
    list.push_back(make_unique<SessionNumberProperty>(settings, data, world.Time));
    list.push_back(make_unique<CountryCodeProperty>(settings, data, world.Web, world.Machine, logger));
    list.push_back(make_unique<DeviceInfoProperty>(world.Machine));
    list.push_back(make_unique<ClientVersionProperty>(settings));
    list.push_back(make_unique<SavedProperty>("firestore_id", data, BiSavedKeys::FirestoreId, ""));
    list.push_back(make_unique<ActiveSegmentsProperty>(segmentation));
    if (world.Machine.Platform == "android")
        list.push_back(make_unique<FixedProperty>("install_package", build.GetInstallingPackageName()));
    return list;
}
}
