#pragma once

#include <charconv>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// Numbers in texts, the same in every language: a point for fractions, no groups, nothing before or after.

// Parses the whole text as a number of this type; a plus sign is not allowed.
template <class Number>
std::optional<Number> TryParseNumber(std::string_view text)
{
    Number number{};
    const char* end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, number);
    if (error != std::errc() || stop != end)
        return std::nullopt;
    return number;
}

// These also accept a plus sign.
std::optional<int32_t> TryParseInt(std::string_view text);
std::optional<int64_t> TryParseInt64(std::string_view text);

// Each throws a FormatError when the text is no such number.
int32_t ParseInt(std::string_view text);
int64_t ParseInt64(std::string_view text);

// The shortest text that reads back equal.
std::string NumberText(double value);
std::string NumberText(float value);

// With a fixed number of decimals; halves are rounded away from zero, as people expect: 2.675 is "2.68".
std::string FixedText(double value, int decimals);
std::string FixedText(float value, int decimals);

// 1240 is "1,240".
std::string GroupedText(int64_t value, std::string_view separator);
