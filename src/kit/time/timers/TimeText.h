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
    // If there is at least one of such a unit, only units with this flag are written, in their SingleFormat: "2 days".
    bool IsOverloadSingle = false;
    std::string SingleFormat;
    bool IsShowIfSingleZero = false;
};

// Hours only when there are any, then minutes and seconds: "1:02:05".
std::vector<TimeUnitFormat> ClockFormat();

// Pass the units from the largest to the smallest. The separator is written between all of them, even if they are left
// out.
std::string TimeText(int seconds, const std::vector<TimeUnitFormat>& units, std::string_view separator = {});

// Gives days, hours, minutes and seconds their formats from a single localised text; see ShortTimeText.
std::vector<TimeUnitFormat> WithFormats(std::vector<TimeUnitFormat> units, std::string_view formats);

// The time in at most two units: days and hours, hours and minutes, or seconds in the last minute. A single localised
// text contains the formats of days, hours, minutes and seconds: "{0}d ;{0}h ;{0}m;{0}s".
std::string ShortTimeText(int seconds, std::string_view formats);
