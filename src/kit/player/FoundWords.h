#pragma once

#include <string>
#include <string_view>
#include <vector>

// A word that the player found in a level; an extra word is no word of the level itself.
struct FoundWord
{
    std::string Word;
    bool IsExtra = false;

    bool operator==(const FoundWord&) const = default;
};

// Saved as "cat#1;dog#0", the oldest first; what has another form is left out.
std::vector<FoundWord> ParseFoundWords(std::string_view text);
std::string FoundWordsText(const std::vector<FoundWord>& words);
