#pragma once

#include <string_view>

// Whether a version meets a condition such as ">=5.25", "<2" or "1.2". Versions have up to four parts. False if the
// version, or the condition after its operator, does not begin with a number.
bool IsVersionConditionMet(std::string_view version, std::string_view condition);
