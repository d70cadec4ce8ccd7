#pragma once

#include "base/geometry/Geometry.h"

#include <string>

// The size of a window, written as "1080x1920". Anything else fails with a sentence for whoever wrote it.
Vec2 ParseWindowSize(const std::string& text);
