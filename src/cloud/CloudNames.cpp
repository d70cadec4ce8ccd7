#include "cloud/CloudNames.h"

#include "base/text/Letters.h"
#include "base/text/Split.h"

#include <algorithm>
#include <utf8proc.h>

namespace
{
utf8proc_category_t CategoryOf(char32_t letter)
{
    return utf8proc_category(utf8proc_int32_t(letter));
}

bool BelongsInAccountName(char32_t letter)
{
    const utf8proc_category_t category = CategoryOf(letter);
    return (category >= UTF8PROC_CATEGORY_LU && category <= UTF8PROC_CATEGORY_LO) || category == UTF8PROC_CATEGORY_ND ||
           letter == ' ' || letter == '_' || letter == '-';
}
}

bool IsValidUtf8(std::string_view text)
{
    while (!text.empty())
    {
        utf8proc_int32_t letter = 0;
        const auto* bytes = reinterpret_cast<const uint8_t*>(text.data());
        const utf8proc_ssize_t size = *bytes < 0x80 ? 1 : utf8proc_iterate(bytes, std::ssize(text), &letter);
        if (size <= 0)
            return false;
        text.remove_prefix(size_t(size));
    }
    return true;
}

bool IsValidPathName(std::string_view text)
{
    if (text.empty() || text.size() > 128 || text == "." || text == ".." || text[0] == '!' || !IsValidUtf8(text))
        return false;
    return std::ranges::none_of(
        ToLetters(text), [](char32_t letter) { return letter == '/' || CategoryOf(letter) == UTF8PROC_CATEGORY_CC; });
}

bool IsValidAccountName(std::string_view text)
{
    const std::u32string letters = ToLetters(Trim(text));
    return letters.size() >= 3 && letters.size() <= 32 && std::ranges::all_of(letters, BelongsInAccountName);
}

bool IsValidPassPhrase(std::string_view text)
{
    const size_t count = CountCharacters(text);
    return count >= 8 && count <= 128;
}
