#pragma once

#include "ads/contract/AdFormatExtensions.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"

// The names of formats in the reports about the quality of ads.
namespace AdFormatMapper
{
inline std::string ToString(AdFormat format)
{
    return AdFormatExtensions::AdFormatToString(format);
}

// Converts the name that another service uses.
inline std::string Normalize(std::string_view text)
{
    const std::string name = ToLower(Trim(text));
    return name == "inter" ? "interstitial" : name == "reward" ? "rewarded" : name;
}
}
