#include "base/text/Letters.h"

#include "base/errors/Errors.h"

#include <algorithm>
#include <utf8proc.h>
#include <utility>

namespace
{
constexpr char32_t Replacement = 0xFFFD;

char32_t TakeUpper(std::string_view& text)
{
    return ToUpper(TakeLetter(text));
}
}

char32_t TakeLetter(std::string_view& text)
{
    const unsigned char first = (unsigned char)text[0];
    if (first < 0x80)
    {
        text.remove_prefix(1);
        return first;
    }
    utf8proc_int32_t letter = 0;
    const auto length = utf8proc_iterate((const utf8proc_uint8_t*)text.data(), utf8proc_ssize_t(text.size()), &letter);
    text.remove_prefix(length > 0 ? size_t(length) : 1);
    return length > 0 ? char32_t(letter) : Replacement;
}

void AppendLetter(std::string& text, char32_t letter)
{
    utf8proc_uint8_t bytes[4];
    const auto length = utf8proc_encode_char(utf8proc_int32_t(letter), bytes);
    if (length > 0 && (letter < 0xD800 || letter > 0xDFFF))
        text.append((const char*)bytes, size_t(length));
    else
        AppendLetter(text, Replacement);
}

std::u32string ToLetters(std::string_view text)
{
    std::u32string letters;
    while (!text.empty())
        letters += TakeLetter(text);
    return letters;
}

std::string FromLetters(std::u32string_view letters)
{
    std::string text;
    for (const char32_t letter : letters)
        AppendLetter(text, letter);
    return text;
}

size_t CountCharacters(std::string_view text)
{
    size_t count = 0;
    for (; !text.empty(); ++count)
        TakeLetter(text);
    return count;
}

std::string_view TakeSymbol(std::string_view& text)
{
    const std::string_view all = text;
    utf8proc_int32_t state = 0;
    char32_t last = TakeLetter(text);
    // Nothing joins two letters of ASCII.
    while (!text.empty() && (last >= 0x80 || (unsigned char)text[0] >= 0x80))
    {
        std::string_view rest = text;
        const char32_t next = TakeLetter(rest);
        if (utf8proc_grapheme_break_stateful(utf8proc_int32_t(last), utf8proc_int32_t(next), &state))
            break;
        last = next;
        text = rest;
    }
    return all.substr(0, all.size() - text.size());
}

size_t FindSymbolEnd(std::string_view text, size_t place)
{
    size_t end = 0;
    while (end < place && !text.empty())
        end += CountCharacters(TakeSymbol(text));
    return end;
}

std::string Substring(std::string_view text, size_t first, size_t count)
{
    const std::u32string letters = ToLetters(text);
    if (first > letters.size() || count > letters.size() - first)
        throw RangeError("\"" + std::string(text) + "\" ends before letter " + std::to_string(first + count));
    return FromLetters(std::u32string_view(letters).substr(first, count));
}

std::string Substring(std::string_view text, size_t first)
{
    const size_t count = CountCharacters(text);
    return Substring(text, first, count - std::min(count, first));
}

std::string GetFirstCharacters(std::string_view text, size_t count)
{
    std::string_view rest = text;
    for (; count > 0 && !rest.empty(); --count)
        TakeLetter(rest);
    return std::string(text.substr(0, text.size() - rest.size()));
}

size_t CountUtf16Units(std::string_view text)
{
    size_t count = 0;
    while (!text.empty())
        count += TakeLetter(text) > 0xFFFF ? 2 : 1;
    return count;
}

std::string GetFirstUtf16Units(std::string_view text, size_t count)
{
    std::string result;
    size_t used = 0;
    while (!text.empty())
    {
        const char32_t letter = TakeLetter(text);
        used += letter > 0xFFFF ? 2 : 1;
        if (used > count)
            break;
        AppendLetter(result, letter);
    }
    return result;
}

char32_t ToUpper(char32_t letter)
{
    if (letter < 0x80)
        return letter >= 'a' && letter <= 'z' ? letter - 32 : letter;
    constexpr char32_t SharpS = 0xDF;
    constexpr char32_t DotlessI = 0x131;
    if (letter == SharpS || letter == DotlessI)
        return letter;
    return char32_t(utf8proc_toupper(utf8proc_int32_t(letter)));
}

char32_t ToLower(char32_t letter)
{
    if (letter < 0x80)
        return letter >= 'A' && letter <= 'Z' ? letter + 32 : letter;
    constexpr char32_t DottedCapitalI = 0x130;
    if (letter == DottedCapitalI)
        return letter;
    return char32_t(utf8proc_tolower(utf8proc_int32_t(letter)));
}

std::string ToUpper(std::string_view text)
{
    std::string upper;
    while (!text.empty())
        AppendLetter(upper, ToUpper(TakeLetter(text)));
    return upper;
}

std::string ToLower(std::string_view text)
{
    std::string lower;
    while (!text.empty())
        AppendLetter(lower, ToLower(TakeLetter(text)));
    return lower;
}

std::string FirstCharToUpper(std::string_view text)
{
    if (text.empty())
        throw ArgumentError("input cannot be empty");
    std::string result;
    AppendLetter(result, ToUpper(TakeLetter(text)));
    return result.append(text);
}

bool EqualIgnoringCase(std::string_view a, std::string_view b)
{
    return CompareIgnoringCase(a, b) == 0;
}

int CompareIgnoringCase(std::string_view a, std::string_view b)
{
    while (!a.empty() && !b.empty())
    {
        const char32_t x = TakeUpper(a);
        const char32_t y = TakeUpper(b);
        if (x != y)
            return x < y ? -1 : 1;
    }
    return int(!a.empty()) - int(!b.empty());
}

bool HasIncorrectChar(std::string_view word, std::string_view otherWord)
{
    std::u32string longer = ToLetters(word);
    std::u32string shorter = ToLetters(otherWord);
    if (longer.size() < shorter.size())
        std::swap(longer, shorter);
    if (longer.size() != shorter.size() + 1)
        return false;
    const auto [skipped, rest] = std::mismatch(longer.begin(), longer.end(), shorter.begin(), shorter.end());
    return std::equal(skipped + 1, longer.end(), rest, shorter.end());
}
