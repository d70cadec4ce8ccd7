#include "kit/config/gates/SoftLaunchRemoteConfig.h"

#include "base/log/Dbg.h"
#include "base/log/GameExceptions.h"

void SoftLaunchMechanicConfigModel::ValidateConfig()
{
    for (const SoftLaunchMechanicType type : EnumValues<SoftLaunchMechanicType>())
    {
        if (type == SoftLaunchMechanicType::None)
            continue;
        const bool* isOn = Names.Find(EnumName(type));
        if (!isOn)
            Dbg::LogException(
                KV_AnalyticsHelperException(Format("Config soft_launch_config has no key {0}", EnumName(type))));
        Mechanics[type] = isOn && *isOn;
    }
}

SoftLaunchMechanicConfigModel SoftLaunchRemoteConfig::GetConfigObject(const Json& config) const
{
    auto model = JsonConfig::GetConfigObject(config);
    model.ValidateConfig();
    return model;
}
