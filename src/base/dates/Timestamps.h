#pragma once

#include "base/dates/DateTime.h"

// Dates in UTC as the numbers that servers and files know them by.

// Milliseconds since 1970.
int64_t ToUnixMilliseconds(DateTime utc);
DateTime FromUnixMilliseconds(int64_t milliseconds);

// Ticks since the beginning of 1601. A number that is no date reads as that beginning.
int64_t ToFileTime(DateTime utc);
DateTime FromFileTime(int64_t fileTime);
