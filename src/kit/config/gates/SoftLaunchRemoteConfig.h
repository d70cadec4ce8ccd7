#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/config/gates/SoftLaunchMechanicType.h"

#include <map>

// Which mechanics are on, by name.
struct SoftLaunchMechanicConfigModel
{
    OrderedMap<std::string, bool> Names;
    // Contains every mechanic. One that the document does not mention is off.
    std::map<SoftLaunchMechanicType, bool> Mechanics;

    void ValidateConfig();
    void Check() const { RefuseIf(Names.IsEmpty(), "every mechanic would be off"); }
    void Fields(Archive& a) { a("mechanics", Names); }
};

class SoftLaunchRemoteConfig : public JsonConfig<SoftLaunchMechanicConfigModel>
{
public:
    SoftLaunchRemoteConfig() : JsonConfig("soft_launch_config") {}

    SoftLaunchMechanicConfigModel GetConfigObject(const Json& config) const override;
};
