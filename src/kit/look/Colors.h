#pragma once

#include "base/geometry/Color.h"

// All colours that the code sets; the drawings have their own. To keep text legible, use Ink on Coral, Sun, Paper,
// Sand, Foam and a bright sky, and White on Ocean, KelpDeep, Violet, Berry, Amber and Deep. Never use White on Coral,
// Sun, Lagoon or Kelp.
namespace Colors
{
constexpr Color White;
constexpr Color Ink = Color::Hex(0x12324F);
constexpr Color InkSoft = Color::Hex(0x4A6B87);
// Paper is for cards and pebbles, Sand for the beach, SandDeep for wet sand.
constexpr Color Paper = Color::Hex(0xFFFDF7);
constexpr Color Sand = Color::Hex(0xFFF1D6);
constexpr Color SandDeep = Color::Hex(0xF1C98B);
// Foam is for quiet backgrounds, Lagoon for water.
constexpr Color Foam = Color::Hex(0xD8F6F4);
constexpr Color Lagoon = Color::Hex(0x35C2CF);
// Ocean is for secondary buttons and selected items, Deep for deep water, Navy for shadows.
constexpr Color Ocean = Color::Hex(0x127AA8);
constexpr Color Deep = Color::Hex(0x0F4C75);
constexpr Color Navy = Color::Hex(0x0B2A4A);
// Coral is for the one main button of a screen, CoralDeep for the cross on close buttons.
constexpr Color Coral = Color::Hex(0xFF7A59);
constexpr Color CoralDeep = Color::Hex(0xDB5537);
// Coins, stars, chests, the player's own place.
constexpr Color Sun = Color::Hex(0xFFC93C);
constexpr Color SunDeep = Color::Hex(0xE59A12);
// Kelp is for progress, KelpDeep for found words and for collecting.
constexpr Color Kelp = Color::Hex(0x2FB574);
constexpr Color KelpDeep = Color::Hex(0x0C8055);
// Events, videos, extra words.
constexpr Color Violet = Color::Hex(0x6F57DE);
// Berry is for wrong words and badges, Amber for words that were found before.
constexpr Color Berry = Color::Hex(0xD2335A);
constexpr Color Amber = Color::Hex(0xA86200);
// Flashes on a field whose input was rejected.
constexpr Color Refused = Color::Hex(0xE44345);
// For controls that are disabled or locked.
constexpr Color Grey = Color::Hex(0xC9D6DF);
// The background of what is locked or not reached yet.
constexpr Color NotReached = Color::Hex(0xD5DEE4);

// Secondary text: TextOnSky on sky or sea, the others on paper. For green text on paper use KelpDeep.
constexpr Color TextOnSky = Color::Hex(0x2E5570);
constexpr Color TextBlue = Color::Hex(0x0B6B95);
constexpr Color TextCoral = Color::Hex(0xA3402A);
// For the hint in an empty input field, and for text on grey controls.
constexpr Color TextHint = Color::Hex(0x5A6F82);
constexpr Color TextOnGrey = Color::Hex(0x465B6C);
// Behind the letters that are selected in an input field.
constexpr Color TextSelection = Color::Hex(0xA9DDF0);

// Dim covers the screen behind dialogs; Divider separates rows.
constexpr Color Dim = Color::Hex(0x0B2A4A, 0.55f);
constexpr Color Divider = Color::Hex(0x12324F, 0.09f);

// Tints for white pictures, such as the tiles behind icons.
constexpr Color TileWater = Color::Hex(0xE3F6F4);
constexpr Color TileReward = Color::Hex(0xFFF1CF);
constexpr Color TileEvent = Color::Hex(0xE7E1FB);
// Days of a calendar: collected, today, still to come. TileClosed also marks things of which the player has none.
constexpr Color TileDone = Color::Hex(0xDDF4E8);
constexpr Color TileToday = Color::Hex(0xFFE49A);
constexpr Color TileClosed = Color::Hex(0xF1EBDD);
constexpr Color Glow = Color::Hex(0xFFE9A8);
// The colour of a tile behind a picture of the given colour.
inline Color TileOf(Color color)
{
    return Lerp(White, color, 0.22f);
}

// The finger's path on the wheel, with its shadow; in shallow and in deep water.
constexpr Color Path = Color::Hex(0x1C8FC0);
constexpr Color PathShadow = Color::Hex(0x0B587C, 0.18f);
constexpr Color PathDeep = Color::Hex(0x38A9DC);
constexpr Color PathDeepShadow = Color::Hex(0x04182C, 0.25f);

// Progress rings. The ring of main levels is Kelp.
constexpr Color RingStars = Color::Hex(0xF2A51E);
constexpr Color RingDive = Color::Hex(0x5AD5DD);

// The edge of the path of packs. Packs that the player has reached have their own tint, the rest is NotReached.
constexpr Color PackPathEdge = Color::Hex(0xD9B47C, 0.55f);

// The slots of the lucky helm, clockwise.
constexpr Color HelmFields[] = {Color::Hex(0xFFFDF7), Color::Hex(0xBDEFEA), Color::Hex(0xFFE7A6), Color::Hex(0xFFFDF7),
                                Color::Hex(0xFFD0C0), Color::Hex(0xBDEFEA), Color::Hex(0xFFFDF7), Color::Hex(0xD9D0FA)};

// The route of a dive: shadow, whole way, passed part.
constexpr Color RouteShadow = Color::Hex(0x06263F, 0.25f);
constexpr Color Route = Color::Hex(0xFFFFFF, 0.28f);
constexpr Color RoutePassed = Color::Hex(0xBFF3EE);

// For the one letter of the logo that uses none of the colours above.
constexpr Color LogoRed = Color::Hex(0xBF4126);

constexpr Color Ladder = Color::Hex(0x5FB4D8);

// The water of the dive map at the surface, and the bands below it from top to bottom.
constexpr Color DiveWater = Color::Hex(0x2BA3C6);
constexpr Color DiveBands[] = {Color::Hex(0x1C85B0), Color::Hex(0x146893), Color::Hex(0x0F5078), Color::Hex(0x0B3B5F)};

// The colour at the upper edge of a screen's header, which continues behind system bars.
constexpr Color HeaderTop = Color::Hex(0x1883B2);
// The background of the remaining time on a violet card.
constexpr Color VioletDeep = Color::Hex(0x43309D);
// The two waves behind shop and chat.
constexpr Color ShopWaves[] = {Color::Hex(0xBFEDEA), Color::Hex(0x8FE0E0)};
constexpr Color ChatWaves[] = {Color::Hex(0xCFF1EF), Color::Hex(0xBDEBEA)};
}
