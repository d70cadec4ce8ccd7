#pragma once

#include "base/dates/DateTime.h"
#include "base/dates/TimeZone.h"

#include <optional>
#include <string>
#include <string_view>

// "2024-02-10T14:05:30.75Z": fractions as needed, "Z" for UTC, the offset for local dates, nothing for others.
std::string ToIsoText(DateTime date, const TimeZone& zone);

// Reads what ToIsoText writes, and also a day without a time. A date with an offset becomes a local one.
std::optional<DateTime> ParseIsoText(std::string_view text, const TimeZone& zone);
