#pragma once

#include "base/geometry/Color.h"

// All colours of the game. Text needs a ground that it can be read on: ink on coral, sun, paper, sand, foam and bright
// sky; white on ocean, kelp-deep, violet, berry, amber and deep water; never white on coral, sun, lagoon or kelp.
namespace Colors
{
constexpr Color White;
constexpr Color Ink = Color::Hex(0x12324F);
constexpr Color InkSoft = Color::Hex(0x4A6B87);
// Cards and pebbles; the beach; wet sand.
constexpr Color Paper = Color::Hex(0xFFFDF7);
constexpr Color Sand = Color::Hex(0xFFF1D6);
constexpr Color SandDeep = Color::Hex(0xF1C98B);
// Quiet grounds; water.
constexpr Color Foam = Color::Hex(0xD8F6F4);
constexpr Color Lagoon = Color::Hex(0x35C2CF);
// The second action and what is selected; deep water; shadows.
constexpr Color Ocean = Color::Hex(0x127AA8);
constexpr Color Deep = Color::Hex(0x0F4C75);
constexpr Color Navy = Color::Hex(0x0B2A4A);
// The one main action of a screen; the close cross.
constexpr Color Coral = Color::Hex(0xFF7A59);
constexpr Color CoralDeep = Color::Hex(0xDB5537);
// Coins, stars, chests, the player's own place.
constexpr Color Sun = Color::Hex(0xFFC93C);
constexpr Color SunDeep = Color::Hex(0xE59A12);
// Progress; found words and collecting.
constexpr Color Kelp = Color::Hex(0x2FB574);
constexpr Color KelpDeep = Color::Hex(0x0C8055);
// Events, videos, extra words.
constexpr Color Violet = Color::Hex(0x6F57DE);
// A wrong word, badges; a word found before.
constexpr Color Berry = Color::Hex(0xD2335A);
constexpr Color Amber = Color::Hex(0xA86200);
// A field whose input was refused, for a moment.
constexpr Color Refused = Color::Hex(0xE44345);
// Switched off, locked.
constexpr Color Grey = Color::Hex(0xC9D6DF);
// The ground of what is still ahead or closed.
constexpr Color Ahead = Color::Hex(0xD5DEE4);

// Text that comes second: on sky or sea; blue on paper; on grey. Green text on paper is KelpDeep.
constexpr Color TextOnSky = Color::Hex(0x2E5570);
constexpr Color TextBlue = Color::Hex(0x0B6B95);
constexpr Color TextCoral = Color::Hex(0xA3402A);
// What to write into an empty field.
constexpr Color TextHint = Color::Hex(0x5A6F82);
constexpr Color TextOnGrey = Color::Hex(0x465B6C);

// Behind dialogs; between rows.
constexpr Color Dim = Color::Hex(0x0B2A4A, 0.55f);
constexpr Color Divider = Color::Hex(0x12324F, 0.09f);

// Tints of white pictures: tiles behind icons, and lights.
constexpr Color TileWater = Color::Hex(0xE3F6F4);
constexpr Color TileReward = Color::Hex(0xFFF1CF);
constexpr Color TileEvent = Color::Hex(0xE7E1FB);
// Days of a calendar: taken, today, still to come. The last one also holds what the player has none of.
constexpr Color TileDone = Color::Hex(0xDDF4E8);
constexpr Color TileToday = Color::Hex(0xFFE49A);
constexpr Color TileClosed = Color::Hex(0xF1EBDD);
constexpr Color Glow = Color::Hex(0xFFE9A8);
// A tile behind a picture of that colour.
inline Color TileOf(Color color)
{
    return Lerp(White, color, 0.22f);
}

// The finger's path on the wheel, with its shadow; in shallow and in deep water.
constexpr Color Path = Color::Hex(0x1C8FC0);
constexpr Color PathShadow = Color::Hex(0x0B587C, 0.18f);
constexpr Color PathDeep = Color::Hex(0x38A9DC);
constexpr Color PathDeepShadow = Color::Hex(0x04182C, 0.25f);

// Rings: of levels it is Kelp.
constexpr Color RingStars = Color::Hex(0xF2A51E);
constexpr Color RingDive = Color::Hex(0x5AD5DD);

// The edge of the packs' path. Done is Lagoon, running is Kelp, the rest is Ahead.
constexpr Color PackPathEdge = Color::Hex(0xD9B47C, 0.55f);

// The route of a dive: shadow, whole way, passed part.
constexpr Color RouteShadow = Color::Hex(0x06263F, 0.25f);
constexpr Color Route = Color::Hex(0xFFFFFF, 0.28f);
constexpr Color RoutePassed = Color::Hex(0xBFF3EE);

// The one letter of the game's name that has no other colour.
constexpr Color LogoRed = Color::Hex(0xBF4126);

constexpr Color Ladder = Color::Hex(0x5FB4D8);

// Water of the dive map, from the surface down, and its bands.
constexpr Color DiveWater = Color::Hex(0x2BA3C6);
constexpr Color DiveBands[] = {Color::Hex(0x1C85B0), Color::Hex(0x146893), Color::Hex(0x0F5078), Color::Hex(0x0B3B5F)};

// The upper edge of the bar on top of a screen.
constexpr Color HeaderTop = Color::Hex(0x1883B2);
// Behind the time on a violet card.
constexpr Color VioletDeep = Color::Hex(0x43309D);
// The two waves behind shop and chat.
constexpr Color ShopWaves[] = {Color::Hex(0xBFEDEA), Color::Hex(0x8FE0E0)};
constexpr Color ChatWaves[] = {Color::Hex(0xCFF1EF), Color::Hex(0xBDEBEA)};
}
