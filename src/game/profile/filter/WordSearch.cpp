#include "game/profile/filter/WordSearch.h"

#include "base/text/LetterKinds.h"
#include "base/text/Letters.h"

#include <algorithm>

namespace
{
size_t RunLength(std::u32string_view text, size_t start)
{
    return std::min(text.find_first_not_of(text[start], start), text.size()) - start;
}

// The length of the match at this position, or 0 if the word does not match there.
size_t TryMatchAt(std::u32string_view text, size_t start, std::u32string_view word)
{
    size_t inText = start;
    for (size_t inWord = 0; inWord < word.size();)
    {
        if (inText == text.size() || text[inText] != word[inWord])
            return 0;
        const size_t wordRun = RunLength(word, inWord);
        const size_t textRun = RunLength(text, inText);
        if (textRun < wordRun)
            return 0;
        inWord += wordRun;
        inText += textRun;
    }
    return inText - start;
}
}

std::u32string TextCleaner::Clean(std::string_view text)
{
    std::u32string clean;
    size_t run = 0;
    for (const char32_t letter : ToLetters(ToLower(text)))
    {
        if (IsWhiteSpace(letter) || letter == U'_' || letter == U'-')
            continue;
        run = clean.ends_with(letter) ? run + 1 : 1;
        if (run <= MaxRepeatedSymbols)
            clean += letter;
    }
    return clean;
}

std::optional<RepeatTolerantSearch::Match> RepeatTolerantSearch::TryFind(
    std::u32string_view text, std::u32string_view word)
{
    for (size_t start = 0; !word.empty() && start + word.size() <= text.size(); ++start)
        if (const size_t length = TryMatchAt(text, start, word))
            return Match{start, length};
    return std::nullopt;
}

std::optional<std::u32string_view> ExcludeWordsFinder::TryGetWordWithoutExclude()
{
    while (!_parts.empty())
    {
        const std::u32string_view part = _parts.back();
        _parts.pop_back();
        std::optional<RepeatTolerantSearch::Match> match;
        for (auto word = _excludeWords.begin(); !match && word != _excludeWords.end(); ++word)
            match = RepeatTolerantSearch::TryFind(part, *word);
        if (!match)
            return part;
        for (const std::u32string_view rest : {part.substr(0, match->Start), part.substr(match->Start + match->Length)})
            if (!rest.empty())
                _parts.push_back(rest);
    }
    return std::nullopt;
}
