#pragma once

#include <string>
#include <string_view>
#include <vector>

// How one unit of time is written, for example minutes as "{0:d2}:".
struct TimeUnitFormat
{
    int ConvertToSecondsValue = 1;
    std::string Format = "{0:d2}:";
    bool IsShowIfZero = true;
    // As soon as such a unit counts more than 0, only such units are written, in their single format: "2 days".
    bool IsOverloadSingle = false;
    std::string SingleFormat;
    bool IsShowIfSingleZero = false;
};

// Hours only when there are any, then minutes and seconds: "1:02:05".
std::vector<TimeUnitFormat> ClockFormat();

// The units are given from the largest to the smallest. The separator stands between all of them, written or not.
std::string TimeText(int seconds, const std::vector<TimeUnitFormat>& units, std::string_view separator = {});

// Days, hours, minutes and seconds take their formats from one text of the player's language, see ShortTimeText.
std::vector<TimeUnitFormat> WithFormats(std::vector<TimeUnitFormat> units, std::string_view formats);

// The time in at most two words: days and hours, hours and minutes, or seconds in the last minute. The formats of days,
// hours, minutes and seconds stand in one text of the player's language: "{0}d ;{0}h ;{0}m;{0}s".
std::string ShortTimeText(int seconds, std::string_view formats);
