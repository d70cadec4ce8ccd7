#include "kit/application/AppVersion.h"

#include "base/text/Numbers.h"

namespace
{
int PowerOfTen(int exponent)
{
    return exponent <= 0 ? 1 : 10 * PowerOfTen(exponent - 1);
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
        const int number = ParseInt(part);
        // A part with more digits than its field counts as zero.
        if (int(part.size()) <= digits)
            Value += number * PowerOfTen(digits - int(part.size()));
        isOver = point == rest.npos;
        rest = isOver ? "" : rest.substr(point + 1);
    }
}
