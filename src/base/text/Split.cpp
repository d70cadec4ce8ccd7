#include "base/text/Split.h"

#include "base/errors/Errors.h"

std::string_view Trim(std::string_view text)
{
    constexpr std::string_view Spaces = " \t\r\n\v\f";
    const size_t begin = text.find_first_not_of(Spaces);
    return begin == text.npos ? std::string_view() : text.substr(begin, text.find_last_not_of(Spaces) - begin + 1);
}

std::vector<std::string> Split(std::string_view text, std::string_view separator)
{
    if (separator.empty())
        throw ArgumentError("a text cannot be split at nothing");
    std::vector<std::string> parts;
    size_t begin = 0;
    for (size_t end; (end = text.find(separator, begin)) != text.npos; begin = end + separator.size())
        parts.emplace_back(text.substr(begin, end - begin));
    parts.emplace_back(text.substr(begin));
    return parts;
}

std::string Join(const std::vector<std::string>& parts, std::string_view separator)
{
    std::string text;
    for (size_t i = 0; i < parts.size(); ++i)
    {
        if (i > 0)
            text += separator;
        text += parts[i];
    }
    return text;
}

std::string Replace(std::string_view text, std::string_view from, std::string_view to)
{
    return Join(Split(text, from), to);
}
