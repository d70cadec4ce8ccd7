#include "base/geometry/ColorForms.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>

Color ColorWithGamma(Color color, float gamma)
{
    return {std::min(1.f, color.R * gamma), std::min(1.f, color.G * gamma), std::min(1.f, color.B * gamma), color.A};
}

std::string ToHex(Color color)
{
    const auto byte = [](float part) { return unsigned(std::lround(std::clamp(part, 0.f, 1.f) * 255)); };
    char digits[7];
    std::snprintf(digits, sizeof(digits), "%02X%02X%02X", byte(color.R), byte(color.G), byte(color.B));
    return digits;
}

std::optional<Color> ParseHtmlColor(std::string_view text)
{
    uint32_t rgb = 0;
    const char* end = text.data() + text.size();
    if (text.size() != 7 || text[0] != '#' || std::from_chars(text.data() + 1, end, rgb, 16).ptr != end)
        return {};
    return Color::Hex(rgb);
}
