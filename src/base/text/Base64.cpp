#include "base/text/Base64.h"

#include "base/errors/Errors.h"

#include <algorithm>
#include <cstdint>

namespace
{
constexpr std::string_view Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
}

std::string Base64::Encode(std::string_view bytes)
{
    std::string text;
    for (size_t i = 0; i < bytes.size(); i += 3)
    {
        const size_t count = std::min<size_t>(3, bytes.size() - i);
        uint32_t group = 0;
        for (size_t j = 0; j < 3; ++j)
            group = group << 8 | (j < count ? uint8_t(bytes[i + j]) : 0);
        for (size_t j = 0; j < 4; ++j)
            text += j <= count ? Alphabet[group >> (18 - 6 * j) & 63] : '=';
    }
    return text;
}

std::string Base64::Decode(std::string_view text)
{
    const size_t end = std::min(text.find('='), text.size());
    if (text.size() % 4 != 0 || text.size() - end > 2 || text.find_first_not_of('=', end) != text.npos)
        throw FormatError("no Base64 text");

    std::string bytes;
    uint32_t group = 0;
    for (size_t i = 0; i < end; ++i)
    {
        const size_t digit = Alphabet.find(text[i]);
        if (digit == Alphabet.npos)
            throw FormatError("no Base64 text");
        group = group << 6 | uint32_t(digit);
        // Each digit but the first of four completes one byte.
        if (i % 4 != 0)
            bytes += char(group >> (6 - 2 * (i % 4)));
    }
    return bytes;
}
