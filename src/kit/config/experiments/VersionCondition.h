#pragma once

#include <string_view>

// Whether a version fulfils a condition such as ">=5.25", "<2" or "1.2"; versions have up to four parts. What begins
// without a number is never met.
bool IsVersionConditionMet(std::string_view version, std::string_view condition);
