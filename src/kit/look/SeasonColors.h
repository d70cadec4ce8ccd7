#pragma once

#include "base/geometry/Color.h"

// The colour of a season's name in texts, and the background of its chest.
struct SeasonColors
{
    Color Text;
    Color Light;
};

namespace Colors
{
// From summer to the days of wonder, in the order of the seasons' numbers.
constexpr SeasonColors Seasons[]{
    {Color::Hex(0x0B6B95), Color::Hex(0xD8F6F4)}, {Color::Hex(0xA86200), Color::Hex(0xFFF1CF)},
    {Color::Hex(0x6F57DE), Color::Hex(0xE7E1FB)}, {Color::Hex(0x0F4C75), Color::Hex(0xE3F6F4)},
    {Color::Hex(0xD2335A), Color::Hex(0xFFF1D6)}, {Color::Hex(0x0C8055), Color::Hex(0xD8F6F4)},
    {Color::Hex(0x6F57DE), Color::Hex(0xFFF1CF)},
};
}
