#pragma once

#include "base/dates/DateTime.h"

// Converts UTC dates to and from the numbers that servers and files use.

// Milliseconds since 1970.
int64_t ToUnixMilliseconds(DateTime utc);
DateTime FromUnixMilliseconds(int64_t milliseconds);

// Ticks since 1601-01-01. A number that is not a valid date is read as 1601-01-01.
int64_t ToFileTime(DateTime utc);
DateTime FromFileTime(int64_t fileTime);
