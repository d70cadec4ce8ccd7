#pragma once

#include <string>
#include <string_view>
#include <vector>

// How one unit of time is written, for example minutes as "{0:d2}:".
struct TimeUnitFormat
{
    int Seconds = 1;
    std::string Format;
    bool IsShownIfZero = true;
};

// Hours only when there are any, then minutes and seconds: "1:02:05".
std::vector<TimeUnitFormat> ClockFormat();

// The units are given from the largest to the smallest.
std::string TimeText(int seconds, const std::vector<TimeUnitFormat>& units);

// The time in at most two words: days and hours, hours and minutes, or seconds in the last minute. The formats of days,
// hours, minutes and seconds stand in one text of the player's language: "{0}d ;{0}h ;{0}m;{0}s".
std::string ShortTimeText(int seconds, std::string_view formats);
