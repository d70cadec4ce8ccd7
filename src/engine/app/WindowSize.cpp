#include "engine/app/WindowSize.h"

#include "base/errors/Errors.h"

#include <algorithm>
#include <cstdio>

Vec2 ParseWindowSize(const std::string& text)
{
    int width = 0;
    int height = 0;
    char rest = 0;
    if (std::sscanf(text.c_str(), "%5dx%5d%c", &width, &height, &rest) != 2)
        throw ArgumentError("A size is written as 1080x1920, not as " + text + ".");
    if (std::min(width, height) < 100 || std::max(width, height) > 8192)
        throw ArgumentError("A window is 100 to 8192 pixels wide and high, not " + text + ".");
    return {float(width), float(height)};
}
