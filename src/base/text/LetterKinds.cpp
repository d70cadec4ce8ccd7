#include "base/text/LetterKinds.h"

#include "base/text/Letters.h"

#include <utf8proc.h>

namespace
{
bool IsOfCategories(char32_t letter, utf8proc_category_t first, utf8proc_category_t last)
{
    const utf8proc_category_t category = utf8proc_category(utf8proc_int32_t(letter));
    return category >= first && category <= last;
}
}

bool IsLetter(char32_t letter)
{
    return IsOfCategories(letter, UTF8PROC_CATEGORY_LU, UTF8PROC_CATEGORY_LO);
}

bool IsWordLetter(char32_t letter)
{
    return IsOfCategories(letter, UTF8PROC_CATEGORY_LU, UTF8PROC_CATEGORY_PC);
}

bool IsWhiteSpace(char32_t letter)
{
    constexpr char32_t nextLine = 0x85;
    return (letter >= U'\t' && letter <= U'\r') || letter == nextLine ||
           IsOfCategories(letter, UTF8PROC_CATEGORY_ZS, UTF8PROC_CATEGORY_ZP);
}

bool IsCombiningMark(char32_t letter)
{
    return IsOfCategories(letter, UTF8PROC_CATEGORY_MN, UTF8PROC_CATEGORY_ME);
}

bool IsVisible(char32_t letter)
{
    return IsLetter(letter) || IsOfCategories(letter, UTF8PROC_CATEGORY_ND, UTF8PROC_CATEGORY_SO);
}

bool IsControlCharacter(char32_t letter)
{
    constexpr char32_t joiner = 0x200D;
    const bool isFlagTag = letter >= 0xE0020 && letter <= 0xE007F;
    return letter != joiner && !isFlagTag && IsOfCategories(letter, UTF8PROC_CATEGORY_ZL, UTF8PROC_CATEGORY_CF);
}

std::string TrimWhiteSpace(std::string_view text)
{
    const std::u32string letters = ToLetters(text);
    std::u32string_view rest = letters;
    while (!rest.empty() && IsWhiteSpace(rest.front()))
        rest.remove_prefix(1);
    while (!rest.empty() && IsWhiteSpace(rest.back()))
        rest.remove_suffix(1);
    return FromLetters(rest);
}
