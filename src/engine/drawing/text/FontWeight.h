#pragma once

// How heavy letters are: the three cuts of the game's typeface.
enum class FontWeight
{
    Bold,
    ExtraBold,
    Black,
};
