#pragma once

#include "base/enums/Enum.h"
#include "base/geometry/Geometry.h"

ENUM(DeviceCategory, Phone = 0, Tablet = 1)

// By the diagonal of the screen in inches; where the machine does not know its dots per inch, by the shape.
DeviceCategory GetDeviceCategory(Vec2 pixels, float dotsPerInch);
