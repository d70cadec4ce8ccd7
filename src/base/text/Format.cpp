#include "base/text/Format.h"

#include "base/errors/Errors.h"
#include "base/text/Numbers.h"

#include <algorithm>
#include <cmath>

namespace
{
// A letter with an optional number of digits, as in d2, F3 or N0.
struct StandardForm
{
    char Letter = 0;
    int Digits = -1;
};

StandardForm ReadStandard(std::string_view form)
{
    const char letter = form.empty() ? char(0) : char(form[0] | 0x20);
    if (letter != 'd' && letter != 'f' && letter != 'n')
        return {};
    if (form.size() == 1)
        return {letter};
    const auto digits = TryParseInt(form.substr(1));
    return digits && *digits >= 0 && *digits <= 99 ? StandardForm{letter, *digits} : StandardForm();
}

[[noreturn]] void RefuseForm(std::string_view form)
{
    throw FormatError("unknown number format \"" + std::string(form) + "\"");
}

// Adds leading zeros until the whole part has the given number of digits.
void Pad(std::string& text, size_t digits)
{
    const size_t first = text.starts_with('-') ? 1 : 0;
    const size_t whole = std::min(text.find('.'), text.size()) - first;
    if (whole < digits)
        text.insert(first, digits - whole, '0');
}

void Group(std::string& text)
{
    const size_t first = text.starts_with('-') ? 1 : 0;
    for (size_t i = std::min(text.find('.'), text.size()); i > first + 3;)
        text.insert(i -= 3, ",");
}

// Forms such as 0, 00, 0.00, 0.## and #,##0.
template <class T>
std::string Custom(T value, std::string_view form)
{
    if (form.find_first_not_of("0#,.") != form.npos || std::count(form.begin(), form.end(), '.') > 1)
        RefuseForm(form);
    const size_t point = std::min(form.find('.'), form.size());
    const std::string_view whole = form.substr(0, point);
    const std::string_view decimals = point < form.size() ? form.substr(point + 1) : std::string_view();

    std::string text = FixedText(value, int(decimals.size()));
    if (!decimals.empty())
    {
        const size_t needed = decimals.rfind('0') == decimals.npos ? 0 : decimals.rfind('0') + 1;
        const size_t shortest = text.size() - decimals.size() + needed;
        while (text.size() > shortest && text.back() == '0')
            text.pop_back();
        if (text.back() == '.')
            text.pop_back();
    }
    Pad(text, size_t(std::count(whole.begin(), whole.end(), '0')));
    if (whole.find(',') != whole.npos)
        Group(text);
    return text;
}

template <class T>
std::string Real(T value, std::string_view form)
{
    if (form.empty() || !std::isfinite(value))
        return NumberText(value);
    const StandardForm standard = ReadStandard(form);
    if (!standard.Letter)
        return Custom(value, form);
    if (standard.Letter == 'd')
        RefuseForm(form);
    std::string text = FixedText(value, standard.Digits < 0 ? 2 : standard.Digits);
    if (standard.Letter == 'n')
        Group(text);
    return text;
}
}

std::string FormatValue(bool value, std::string_view)
{
    return value ? "True" : "False";
}

std::string FormatValue(int64_t value, std::string_view form)
{
    std::string text = std::to_string(value);
    if (form.empty())
        return text;
    const StandardForm standard = ReadStandard(form);
    if (standard.Letter == 'd')
    {
        Pad(text, size_t(std::max(standard.Digits, 1)));
        return text;
    }
    return Real(double(value), form);
}

std::string FormatValue(float value, std::string_view form)
{
    return Real(value, form);
}

std::string FormatValue(double value, std::string_view form)
{
    return Real(value, form);
}

std::string FormatValue(std::string_view value, std::string_view)
{
    return std::string(value);
}

std::string FormatList(std::string_view format, std::span<const FormatArgument> arguments)
{
    const auto fail = [&](const std::string& reason)
    { throw FormatError(reason + " in \"" + std::string(format) + "\""); };
    std::string text;
    for (size_t i = 0; i < format.size(); ++i)
    {
        const char letter = format[i];
        const bool isDoubled = i + 1 < format.size() && format[i + 1] == letter;
        if (letter != '{' && letter != '}')
            text += letter;
        else if (isDoubled)
        {
            text += letter;
            ++i;
        }
        else
        {
            const size_t end = letter == '{' ? format.find('}', i) : format.npos;
            if (end == format.npos)
                fail("a single brace");
            const std::string_view place = format.substr(i + 1, end - i - 1);
            const size_t colon = std::min(place.find(':'), place.size());
            const auto index = TryParseInt(place.substr(0, colon));
            if (!index || *index < 0 || size_t(*index) >= arguments.size())
                fail("no value for {" + std::string(place) + "}");
            text += arguments[size_t(*index)].Text(place.substr(std::min(colon + 1, place.size())));
            i = end;
        }
    }
    return text;
}
