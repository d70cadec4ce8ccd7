#include "kit/config/experiments/VersionCondition.h"

#include "base/text/Numbers.h"
#include "base/text/Split.h"

#include <algorithm>
#include <array>
#include <optional>

namespace
{
using Version = std::array<int, 4>;

constexpr std::string_view Operators[] = {">=", "<=", "==", "!=", ">", "<", "="};

bool IsDigit(char letter)
{
    return letter >= '0' && letter <= '9';
}

// Reads the version at the beginning of the text and ignores the rest; empty if there is none.
std::optional<Version> FindVersion(std::string_view text)
{
    Version version{};
    for (size_t i = 0; i < version.size(); ++i)
    {
        const size_t length = size_t(std::find_if_not(text.begin(), text.end(), IsDigit) - text.begin());
        if (length == 0)
            return i > 0 ? std::optional(version) : std::nullopt;
        const std::optional<int> part = TryParseInt(text.substr(0, length));
        if (!part)
            return std::nullopt;
        version[i] = *part;
        text.remove_prefix(length);
        if (!text.starts_with('.'))
            break;
        text.remove_prefix(1);
    }
    return version;
}
}

bool IsVersionConditionMet(std::string_view version, std::string_view condition)
{
    condition = Trim(condition);
    std::string_view comparison = "=";
    for (const std::string_view candidate : Operators)
        if (condition.starts_with(candidate))
        {
            comparison = candidate;
            condition.remove_prefix(candidate.size());
            break;
        }
    condition = Trim(condition);
    if (condition.find_first_of(" \t\r\n") != condition.npos)
        return false;

    const auto actual = FindVersion(Trim(version));
    const auto wanted = FindVersion(condition);
    if (!actual || !wanted)
        return false;
    if (comparison == ">=")
        return *actual >= *wanted;
    if (comparison == "<=")
        return *actual <= *wanted;
    if (comparison == ">")
        return *actual > *wanted;
    if (comparison == "<")
        return *actual < *wanted;
    if (comparison == "!=")
        return *actual != *wanted;
    return *actual == *wanted;
}
