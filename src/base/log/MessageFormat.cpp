#include "base/log/MessageFormat.h"

#include "base/errors/Errors.h"

#include <algorithm>

std::vector<MessagePart> ParseMessageFormat(std::string_view format)
{
    if (format.find_first_not_of(" \t\r\n") == format.npos)
        throw FormatError("Input format cannot be empty string");
    const auto count = std::ranges::count(format, '{');
    if (count != std::ranges::count(format, '}'))
        throw FormatError("Format must have similar count of open and close braces");

    std::vector<MessagePart> parts;
    size_t begin = 0;
    for (auto i = count; i > 0; --i)
    {
        const size_t open = format.find('{', begin);
        const size_t close = format.find('}', open);
        if (open == format.npos || close == format.npos)
            throw FormatError("Input format has no closing brace for one of open braces: " + std::string(format));
        parts.push_back({std::string(format.substr(begin, open - begin))});
        parts.push_back({std::string(format.substr(open + 1, close - open - 1)), true});
        begin = close + 1;
    }
    parts.push_back({std::string(format.substr(begin))});
    return parts;
}
