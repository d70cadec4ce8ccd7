#pragma once

#include "base/json/Archive.h"

// A field of a record that stands in the document as the name of the enumerator, not as its number. Both are read.
template <NamedEnum T>
void EnumByName(Archive& archive, std::string_view name, T& value)
{
    if (archive.IsReading())
        return archive(name, value);
    std::string text = EnumName(value);
    archive(name, text);
}
