#include "game/play/judging/FoundWordsPlayerSettings.h"

namespace
{
// Skips malformed entries.
std::vector<FoundWord> ParseFoundWords(std::string_view text)
{
    std::vector<FoundWord> words;
    while (!text.empty())
    {
        const std::string_view entry = text.substr(0, text.find(';'));
        text.remove_prefix(std::min(entry.size() + 1, text.size()));
        const size_t mark = entry.find('#');
        if (mark != 0 && mark != entry.npos && mark == entry.rfind('#'))
            words.push_back({std::string(entry.substr(0, mark)), entry.substr(mark + 1) == "1"});
    }
    return words;
}

std::string FoundWordsText(const std::vector<FoundWord>& words)
{
    std::string text;
    for (const FoundWord& word : words)
    {
        if (!word.Word.empty())
            text.append(text.empty() ? "" : ";").append(word.Word).append(word.IsExtra ? "#1" : "#0");
    }
    return text;
}
}

std::vector<FoundWord> FoundWordsPlayerSettings::LastWordsFound() const
{
    return ParseFoundWords(_lastWordsFound.Get());
}

void FoundWordsPlayerSettings::AddLastFoundWord(const std::string& word, bool isExtraWord, int maxCount)
{
    std::vector<FoundWord> words = LastWordsFound();
    words.push_back({word, isExtraWord});
    // More than one word has to go if the limit was lowered.
    if (const auto excess = std::ssize(words) - std::max(maxCount, 0); excess > 0)
        words.erase(words.begin(), words.begin() + excess);
    _lastWordsFound = FoundWordsText(words);
}
