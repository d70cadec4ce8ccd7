#include "kit/config/experiments/ExperimentConditions.h"

#include "base/log/Dbg.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "kit/application/AppVersion.h"
#include "kit/config/experiments/VersionCondition.h"
#include "services/device/Device.h"

namespace
{
template <class Expected, class Actual>
bool LogAndReturn(const char* name, const Expected& expected, const Actual& actual, bool isMet)
{
    Dbg::Log(
        EarlyTestTag,
        Format("Condition {0}: expected {1}, actual {2} -> {3}", name, expected, actual, isMet ? "OK" : "FAIL"));
    return isMet;
}
}

std::string FindFailedCondition(
    const std::optional<EarlyTestConditions>& conditions, const Device& device, bool isNewInstall)
{
    const EarlyTestConditions wanted = conditions.value_or(EarlyTestConditions());
    // An experiment that does not name a build is for players only, not for developers.
    const bool isDevBuild = wanted.IsDevBuild.value_or(false);
    if (!LogAndReturn("is_dev_build", isDevBuild, device.IsDevelopment, isDevBuild == device.IsDevelopment))
        return "is_dev_build";

    const std::string platform = ToLower(Trim(wanted.Platform));
    const bool isAnyPlatform = platform.empty() || platform == "any" || platform == "all";
    if (!LogAndReturn("platform", platform, device.Platform, isAnyPlatform || platform == device.Platform))
        return "platform";

    const bool isForNew = wanted.NewInstall.value_or(false);
    if (!LogAndReturn("new_install", isForNew, isNewInstall, !isForNew || isNewInstall))
        return "new_install";

    const std::string_view version = Trim(wanted.AppVersion);
    const bool isVersion = version.empty() || IsVersionConditionMet(AppVersion::Current, version);
    return LogAndReturn("app_version", version, AppVersion::Current, isVersion) ? "" : "app_version";
}
