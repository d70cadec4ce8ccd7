#pragma once

#include "game/analytics/conversion/ConversionDataProviderParams.h"

// Each is empty when the referrer does not tell.
struct PlayInstallReferrerConversionData
{
    std::string MediaSource;
    std::string Campaign;
};

namespace PlayInstallReferrerConversionDataParser
{
// Of several parts that name the source the last one counts. When that is not valid, the first entry of the table that
// occurs in the referrer names it.
PlayInstallReferrerConversionData ParseConversionData(
    const std::string& installReferrer, const TargetMediaSources& targetMediaSources,
    const std::string& validOrganicNaming);
}
