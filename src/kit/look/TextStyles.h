#pragma once

#include "engine/drawing/text/TextLayout.h"

// All sizes and weights of text. Nothing is smaller than 32.
namespace Style
{
constexpr TextStyle Cheer{FontWeight::Black, 112, 1.1f};
constexpr TextStyle RewardTitle{FontWeight::Black, 88, 1.1f};
constexpr TextStyle MainButton{FontWeight::Black, 76, 1.1f};
constexpr TextStyle Title{FontWeight::Black, 58, 1.17f};
// On the main menu: the level that comes next, and its pack.
constexpr TextStyle LevelTitle{FontWeight::Black, 64, 1.17f};
constexpr TextStyle PackTitle{FontWeight::ExtraBold, 38, 1.2f};
constexpr TextStyle Button{FontWeight::Black, 46, 1.1f};
constexpr TextStyle SmallButton{FontWeight::Black, 42, 1.1f};
constexpr TextStyle Counter{FontWeight::Black, 44};
constexpr TextStyle RowLabel{FontWeight::ExtraBold, 42, 1.2f};
// What an offer is called: in a row of the shop, and on a card or in a dialog of its own.
constexpr TextStyle OfferTitle{FontWeight::Black, 44, 1.15f};
constexpr TextStyle SaleTitle{FontWeight::Black, 48, 1.15f};
// At the right end of a row.
constexpr TextStyle RowValue{FontWeight::ExtraBold, 38, 1.2f};
constexpr TextStyle Body{FontWeight::Bold, 40, 1.28f};
constexpr TextStyle SecondLine{FontWeight::Bold, 36, 1.28f};
// Below the level in the header of the game.
constexpr TextStyle HeaderLine{FontWeight::ExtraBold, 34, 1.2f};
constexpr TextStyle SplashText{FontWeight::ExtraBold, 36, 1.2f};
// On the final screen of a level: below the cheer, and on the cards.
constexpr TextStyle BelowCheer{FontWeight::ExtraBold, 40, 1.2f};
constexpr TextStyle CardTitle{FontWeight::Black, 36, 1.2f};
constexpr TextStyle CardText{FontWeight::Bold, 38, 1.26f};
// For a combo, which is several words found in a row.
constexpr TextStyle ComboTitle{FontWeight::Black, 56, 1.1f};
constexpr TextStyle ComboCounter{FontWeight::Black, 48, 1.1f};
// For full-screen advertisements, and for the banner.
constexpr TextStyle PostcardTitle{FontWeight::Black, 60, 1.17f};
constexpr TextStyle BannerTitle{FontWeight::Black, 40, 1.2f};
constexpr TextStyle ToastText{FontWeight::ExtraBold, 38, 1.2f};
constexpr TextStyle TabLabel{FontWeight::ExtraBold, 32, 1.2f};
constexpr TextStyle TabLabelActive{FontWeight::Black, 34, 1.2f};
// On a tile: a number, and what it counts.
constexpr TextStyle TileNumber{FontWeight::Black, 42, 1.1f};
constexpr TextStyle TileText{FontWeight::ExtraBold, 32, 1.1f};
// For the numbers beside a progress bar.
constexpr TextStyle BarNumbers{FontWeight::Black, 38, 1.2f};
constexpr TextStyle Chip{FontWeight::Black, 32, 1.2f};
constexpr TextStyle Badge{FontWeight::Black, 32, 1.2f};

// On a button of this height.
constexpr TextStyle ButtonText(float height)
{
    return {FontWeight::Black, height >= 128 ? height * 0.43f : height > 85 ? height * 0.4f : 34, 1.1f};
}

// The letter of a slot, tile or pebble, by its side or radius.
constexpr TextStyle SlotLetter(float side)
{
    return {FontWeight::Black, side * 0.68f};
}
constexpr TextStyle PebbleLetter(float radius)
{
    return {FontWeight::Black, radius * 1.24f};
}
constexpr TextStyle LogoLetter(float radius)
{
    return {FontWeight::Black, radius * 1.3f};
}
}
