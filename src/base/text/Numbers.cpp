#include "base/text/Numbers.h"

#include "base/errors/Errors.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

namespace
{
template <class T>
std::optional<T> TryParse(std::string_view text)
{
    if (text.starts_with('+') && !text.starts_with("+-"))
        text.remove_prefix(1);
    return TryParseNumber<T>(text);
}

template <class T>
T Checked(std::optional<T> value, std::string_view text, const char* expected)
{
    if (!value)
        throw FormatError("\"" + std::string(text) + "\" is not " + expected);
    return *value;
}

template <class T>
std::string Digits(T value, std::chars_format format)
{
    // The largest double has 309 digits, the smallest 1074 decimals.
    char buffer[1100];
    return std::string(buffer, std::to_chars(buffer, buffer + sizeof buffer, value, format).ptr);
}

std::string NonFiniteText(double value)
{
    return std::isnan(value) ? "NaN" : value > 0 ? "Infinity" : "-Infinity";
}

template <class T>
std::string Shortest(T value)
{
    if (!std::isfinite(value))
        return NonFiniteText(value);
    char buffer[40];
    return std::string(buffer, std::to_chars(buffer, buffer + sizeof buffer, value).ptr);
}

// Rounds the decimal digits that people see, not the binary value behind them.
template <class T>
std::string Fixed(T value, int decimals)
{
    if (!std::isfinite(value))
        return NonFiniteText(value);
    std::string text = Digits(std::abs(value), std::chars_format::fixed);
    const size_t point = std::min(text.find('.'), text.size());
    if (point == text.size())
        text += '.';
    const size_t end = point + 1 + size_t(std::max(decimals, 0));
    const bool roundsUp = end < text.size() && text[end] >= '5';
    text.resize(end, '0');
    if (roundsUp)
    {
        size_t i = end;
        while (i > 0 && (text[i - 1] == '9' || text[i - 1] == '.'))
        {
            --i;
            if (text[i] == '9')
                text[i] = '0';
        }
        if (i > 0)
            ++text[i - 1];
        else
            text.insert(0, 1, '1');
    }
    if (text.back() == '.')
        text.pop_back();
    const bool isZero = text.find_first_not_of("0.") == text.npos;
    return value < 0 && !isZero ? "-" + text : text;
}
}

std::optional<int32_t> TryParseInt(std::string_view text)
{
    return TryParse<int32_t>(text);
}

std::optional<int64_t> TryParseInt64(std::string_view text)
{
    return TryParse<int64_t>(text);
}

int32_t ParseInt(std::string_view text)
{
    return Checked(TryParseInt(text), text, "a 32-bit whole number");
}

int64_t ParseInt64(std::string_view text)
{
    return Checked(TryParseInt64(text), text, "a whole number");
}

std::string NumberText(double value)
{
    return Shortest(value);
}

std::string NumberText(float value)
{
    return Shortest(value);
}

std::string FixedText(double value, int decimals)
{
    return Fixed(value, decimals);
}

std::string FixedText(float value, int decimals)
{
    return Fixed(value, decimals);
}

std::string GroupedText(int64_t value, std::string_view separator)
{
    std::string text = std::to_string(value);
    const size_t first = value < 0 ? 1 : 0;
    for (size_t i = text.size(); i > first + 3;)
        text.insert(i -= 3, separator);
    return text;
}
