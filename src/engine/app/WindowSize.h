#pragma once

#include "base/geometry/Geometry.h"

#include <string>

// Reads a window size such as "1080x1920". For anything else it throws an ArgumentError that explains the format.
Vec2 ParseWindowSize(const std::string& text);
