#include "base/json/JsonText.h"

#include "base/errors/Errors.h"
#include "base/json/Json.h"

#include <charconv>
#include <cmath>

namespace
{
template <class T>
void AppendReal(std::string& out, T value)
{
    if (!std::isfinite(value))
        throw RangeError("JSON has no number for infinity or not-a-number");
    char buffer[40];
    const char* end = std::to_chars(buffer, buffer + sizeof buffer, value).ptr;
    const std::string_view text(buffer, size_t(end - buffer));
    out += text;
    if (text.find_first_of(".e") == text.npos)
        out += ".0";
}
}

void JsonText::AppendText(std::string& out, std::string_view text)
{
    constexpr char Digits[] = "0123456789abcdef";
    out += '"';
    size_t begin = 0;
    for (size_t i = 0; i < text.size(); ++i)
    {
        const unsigned char letter = (unsigned char)text[i];
        if (letter >= ' ' && letter != '"' && letter != '\\')
            continue;
        out.append(text, begin, i - begin);
        begin = i + 1;
        out += '\\';
        switch (letter)
        {
        case '"':
        case '\\':
            out += char(letter);
            break;
        case '\n':
            out += 'n';
            break;
        case '\r':
            out += 'r';
            break;
        case '\t':
            out += 't';
            break;
        default:
            out += "u00";
            out += Digits[letter >> 4];
            out += Digits[letter & 15];
        }
    }
    out.append(text, begin);
    out += '"';
}

void JsonText::AppendNumber(std::string& out, double value)
{
    AppendReal(out, value);
}

void JsonText::AppendNumber(std::string& out, float value)
{
    AppendReal(out, value);
}

void JsonText::AppendNumber(std::string& out, int64_t value)
{
    char buffer[24];
    out.append(buffer, std::to_chars(buffer, buffer + sizeof buffer, value).ptr);
}

std::optional<int64_t> JsonText::WholeNumber(std::string_view text)
{
    int64_t value = 0;
    const char* end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, value);
    if (error == std::errc() && stop == end)
        return value;
    const std::optional<double> real = Real(text);
    if (error != std::errc() || !real || *real != std::trunc(*real) || std::abs(*real) > 9007199254740992.0)
        return {};
    return int64_t(*real);
}

std::optional<double> JsonText::Real(std::string_view text)
{
    double value = 0;
    const char* end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, value);
    if (stop != end || (error != std::errc() && error != std::errc::result_out_of_range))
        return {};
    // A number too small for a double is zero; one too large has no value here.
    if (error == std::errc::result_out_of_range)
        return text.find("e-") != text.npos || text.find("E-") != text.npos ? std::optional(0.0) : std::nullopt;
    return value;
}

std::string JsonText::Describe(const Json& value)
{
    if (value.IsArray())
        return "the list";
    if (value.IsObject())
        return "the object";
    std::string text = value.Write();
    return text.size() <= 60 ? text : text.substr(0, 57) + "...";
}
