#include "game/app/AppVersion.h"

#include "base/errors/Errors.h"

#include <charconv>

namespace
{
int PowerOfTen(int exponent)
{
    return exponent <= 0 ? 1 : 10 * PowerOfTen(exponent - 1);
}

int ParsePart(std::string_view part, std::string_view version)
{
    int number = 0;
    const auto [end, error] = std::from_chars(part.data(), part.data() + part.size(), number);
    if (error != std::errc() || end != part.data() + part.size())
        throw FormatError("\"" + std::string(version) + "\" is no version");
    return number;
}
}

AppVersion::AppVersion(std::string_view text)
{
    std::string_view rest = text;
    bool isOver = false;
    for (const int digits : {1, 2, 2, 3})
    {
        Value *= PowerOfTen(digits);
        if (isOver)
            continue;
        const size_t point = rest.find('.');
        const std::string_view part = rest.substr(0, point);
        const int number = ParsePart(part, text);
        // A part that is too long for its field counts as nothing.
        if (int(part.size()) <= digits)
            Value += number * PowerOfTen(digits - int(part.size()));
        isOver = point == rest.npos;
        rest = isOver ? "" : rest.substr(point + 1);
    }
}
