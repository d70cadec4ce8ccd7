#pragma once

#include "kit/time/MyDtTime.h"

#include <string>

namespace LeaderboardHelper
{
// The current month's name in saved data, such as "2026_03".
inline std::string GetMonthIntervalName(const MyDtTime& time)
{
    return FormatValue(time.UtcNow(), "yyyy_MM");
}
}
