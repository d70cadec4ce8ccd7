#pragma once

#include "ads/contract/AdFormatExtensions.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"

// What the reports about the quality of ads call a format.
namespace AdFormatMapper
{
inline std::string ToString(AdFormat format)
{
    return AdFormatExtensions::AdFormatToString(format);
}

// From whatever another service calls it.
inline std::string Normalize(std::string_view text)
{
    const std::string name = ToLower(Trim(text));
    return name == "inter" ? "interstitial" : name == "reward" ? "rewarded" : name;
}
}
