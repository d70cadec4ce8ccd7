#pragma once

#include "base/json/Archive.h"

// A field that is written as the name of its enumerator instead of its number. Both can be read.
template <NamedEnum T>
void EnumByName(Archive& archive, std::string_view name, T& value)
{
    if (archive.IsReading())
        return archive(name, value);
    std::string text = EnumName(value);
    archive(name, text);
}
