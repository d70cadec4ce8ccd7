#pragma once

#include "kit/time/MyDtTime.h"

#include <string>

namespace LeaderboardHelper
{
// Names the running month in saved data, as in "2026_03".
inline std::string GetMonthIntervalName(const MyDtTime& time)
{
    return FormatValue(time.UtcNow(), "yyyy_MM");
}
}
