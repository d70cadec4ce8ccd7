#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// How the word lists recognise disguised words.

namespace TextCleaner
{
constexpr size_t MaxRepeatedSymbols = 3;

// In lower case, without white space, "_" and "-", and with no letter more than three times in a row.
std::u32string Clean(std::string_view text);
}

namespace RepeatTolerantSearch
{
struct Match
{
    size_t Start = 0;
    size_t Length = 0;
};

// Finds the first occurrence of the word, even if letters are repeated: "heeello" contains "hello", "helo" does not.
std::optional<Match> TryFind(std::u32string_view text, std::u32string_view word);
}

// Cuts harmless words out of a text and hands out what is left, piece by piece from the end.
class ExcludeWordsFinder
{
public:
    // Both arguments must outlive this object.
    ExcludeWordsFinder(std::u32string_view text, const std::vector<std::u32string>& excludeWords)
        : _excludeWords(excludeWords),
          _parts{text}
    {
    }

    std::optional<std::u32string_view> TryGetWordWithoutExclude();

private:
    const std::vector<std::u32string>& _excludeWords;
    std::vector<std::u32string_view> _parts;
};
