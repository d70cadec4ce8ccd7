#pragma once

#include "base/enums/Enum.h"
#include "base/geometry/Geometry.h"

ENUM(DeviceCategory, Phone = 0, Tablet = 1)

// Decides by the screen's diagonal in inches, or by its shape if the dots per inch are unknown.
DeviceCategory GetDeviceCategory(Vec2 pixels, float dotsPerInch);
