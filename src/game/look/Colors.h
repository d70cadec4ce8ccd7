#pragma once

#include "base/geometry/Color.h"

// The colours of the design guide, by their names there.
namespace Colors
{
constexpr Color Ink = Color::Hex(0x12324F);
constexpr Color InkSoft = Color::Hex(0x4A6B87);
constexpr Color Paper = Color::Hex(0xFFFDF7);
constexpr Color Sand = Color::Hex(0xFFF1D6);
constexpr Color SandDeep = Color::Hex(0xF1C98B);
constexpr Color Foam = Color::Hex(0xD8F6F4);
constexpr Color Lagoon = Color::Hex(0x35C2CF);
constexpr Color Ocean = Color::Hex(0x127AA8);
constexpr Color Deep = Color::Hex(0x0F4C75);
constexpr Color Navy = Color::Hex(0x0B2A4A);
constexpr Color Coral = Color::Hex(0xFF7A59);
constexpr Color CoralDeep = Color::Hex(0xDB5537);
constexpr Color Sun = Color::Hex(0xFFC93C);
constexpr Color SunDeep = Color::Hex(0xE59A12);
constexpr Color Kelp = Color::Hex(0x2FB574);
constexpr Color KelpDeep = Color::Hex(0x0C8055);
constexpr Color Violet = Color::Hex(0x6F57DE);
constexpr Color Berry = Color::Hex(0xD2335A);
constexpr Color Amber = Color::Hex(0xA86200);
constexpr Color Grey = Color::Hex(0xC9D6DF);
// The ground of what is still ahead or closed.
constexpr Color Ahead = Color::Hex(0xD5DEE4);
}
