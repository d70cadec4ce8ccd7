#include "services/device/DeviceCategory.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float TabletInches = 6.8f;
constexpr float TabletRatio = 1.65f;
}

DeviceCategory GetDeviceCategory(Vec2 pixels, float dotsPerInch)
{
    const bool isTablet = dotsPerInch > 0 ? std::hypot(pixels.X, pixels.Y) / dotsPerInch >= TabletInches
                                          : std::max(pixels.X, pixels.Y) / std::min(pixels.X, pixels.Y) < TabletRatio;
    return isTablet ? DeviceCategory::Tablet : DeviceCategory::Phone;
}
