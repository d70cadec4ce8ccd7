#include "kit/config/documents/JsonConfigVersion.h"

#include "base/text/Numbers.h"
#include "base/text/Split.h"

#include <cstdint>

JsonConfigVersion::JsonConfigVersion(std::string_view text)
{
    const auto parts = Split(text, ".");
    uint32_t value = 0;
    for (size_t i = 0; i < 3; ++i)
    {
        const int part = i < parts.size() ? ParseInt(parts[i]) : 0;
        value = (value + uint32_t(part)) * 100;
        _text += (i ? "." : "") + std::to_string(part);
    }
    _value = int(value);
}
