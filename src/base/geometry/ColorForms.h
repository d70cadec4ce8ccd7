#pragma once

#include "base/geometry/Color.h"

#include <optional>
#include <string>

// Brighter above a gamma of 1, darker below it.
Color ColorWithGamma(Color color, float gamma);

// "FF7A59", for the colours within texts.
std::string ToHex(Color color);
// From "#FF7A59"; nothing for any other text.
std::optional<Color> ParseHtmlColor(std::string_view text);
