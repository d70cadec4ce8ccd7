#pragma once

// How heavy letters are: the three weights of the game's typeface.
enum class FontWeight
{
    Bold,
    ExtraBold,
    Black,
};
