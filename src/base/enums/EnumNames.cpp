#include "base/enums/EnumNames.h"

#include "base/errors/Errors.h"

#include <algorithm>
#include <charconv>

namespace
{
std::string_view Trimmed(std::string_view text)
{
    constexpr std::string_view Spaces = " \t\r\n";
    const size_t begin = text.find_first_not_of(Spaces);
    return begin == text.npos ? std::string_view() : text.substr(begin, text.find_last_not_of(Spaces) - begin + 1);
}

std::optional<int> Number(std::string_view text)
{
    int value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error != std::errc() || end != text.data() + text.size())
        return {};
    return value;
}
}

EnumNames::EnumNames(std::string_view type, std::string_view declaration) : _type(type)
{
    int next = 0;
    while (!Trimmed(declaration).empty())
    {
        const size_t comma = std::min(declaration.find(','), declaration.size());
        const std::string_view entry = declaration.substr(0, comma);
        declaration.remove_prefix(std::min(comma + 1, declaration.size()));

        const size_t equals = entry.find('=');
        if (equals != entry.npos)
        {
            const std::string_view text = Trimmed(entry.substr(equals + 1));
            const std::optional<int> value = Find(text);
            if (!value)
                throw ArgumentError(_type + ": write \"" + std::string(text) + "\" as a plain number");
            next = *value;
        }
        _entries.push_back({std::string(Trimmed(entry.substr(0, equals))), next});
        _values.push_back(next++);
    }
    std::sort(_values.begin(), _values.end());
    _values.erase(std::unique(_values.begin(), _values.end()), _values.end());
}

std::string EnumNames::Name(int value) const
{
    for (const Entry& entry : _entries)
        if (entry.Value == value)
            return entry.Name;
    return std::to_string(value);
}

std::optional<int> EnumNames::Find(std::string_view text) const
{
    for (const Entry& entry : _entries)
        if (entry.Name == text)
            return entry.Value;
    return Number(text);
}

bool EnumNames::Contains(int value) const
{
    return std::binary_search(_values.begin(), _values.end(), value);
}
