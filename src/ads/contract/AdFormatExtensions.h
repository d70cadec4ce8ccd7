#pragma once

#include "ads/AdFormat.h"

#include <string>

namespace AdFormatExtensions
{
// What logs and reports call a format: "interstitial", "rewarded", "appopen", "banner", "mrec" or "unknown".
std::string AdFormatToString(AdFormat format);
}
