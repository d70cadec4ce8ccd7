#pragma once

#include "game/analytics/conversion/ConversionDataProviderParams.h"

// Values that the referrer does not contain are empty.
struct PlayInstallReferrerConversionData
{
    std::string MediaSource;
    std::string Campaign;
};

namespace PlayInstallReferrerConversionDataParser
{
// If several parameters name the source, the last one counts. If that one is not valid, the source comes from the first
// table entry that occurs in the referrer.
PlayInstallReferrerConversionData ParseConversionData(
    const std::string& installReferrer, const TargetMediaSources& targetMediaSources,
    const std::string& validOrganicNaming);
}
