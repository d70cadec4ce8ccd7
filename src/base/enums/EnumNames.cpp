#include "base/enums/EnumNames.h"

#include "base/errors/Errors.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"

#include <algorithm>

EnumNames::EnumNames(std::string_view type, std::string_view declaration) : _type(type)
{
    int next = 0;
    while (!Trim(declaration).empty())
    {
        const size_t comma = std::min(declaration.find(','), declaration.size());
        const std::string_view entry = declaration.substr(0, comma);
        declaration.remove_prefix(std::min(comma + 1, declaration.size()));

        const size_t equals = entry.find('=');
        if (equals != entry.npos)
        {
            const std::string_view text = Trim(entry.substr(equals + 1));
            const std::optional<int> value = Find(text);
            if (!value)
                throw ArgumentError(_type + ": write \"" + std::string(text) + "\" as a plain number");
            next = *value;
        }
        _entries.push_back({std::string(Trim(entry.substr(0, equals))), next});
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

std::string EnumNames::TypeAndNames() const
{
    std::string text = _type;
    for (const Entry& entry : _entries)
        text += (&entry == &_entries.front() ? " (" : ", ") + entry.Name;
    return text + ")";
}

std::optional<int> EnumNames::Find(std::string_view text) const
{
    for (const Entry& entry : _entries)
        if (entry.Name == text)
            return entry.Value;
    return TryParseInt(text);
}

bool EnumNames::Contains(int value) const
{
    return std::binary_search(_values.begin(), _values.end(), value);
}
