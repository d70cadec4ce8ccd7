#pragma once

#include "kit/player/Saved.h"

#include <string>
#include <vector>

// A word that the player found in a level; an extra word is no word of the level itself.
struct FoundWord
{
    std::string Word;
    bool IsExtra = false;

    bool operator==(const FoundWord&) const = default;
};

// Saved data about the latest words that the player has found, and about the bottle that extra words fill.
class FoundWordsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The latest words, the oldest first.
    std::vector<FoundWord> LastWordsFound() const;
    // Forgets the oldest words when there are more than maxCount.
    void AddLastFoundWord(const std::string& word, bool isExtraWord, int maxCount);

    Saved<int> CountOfBonusWordsWins{this, PerLocale{"_CountOfBonusWordsWins"}};
    Saved<int> CurrentBonusWordsProgreess{this, PerLocale{"_CurrentBonusWordsProgreess"}};
    Saved<bool> IsQuestAlreadyCompleted{this, "_IsQuestAlreadyCompletePropertyName"};

private:
    // For example "cat#1;dog#0", where 1 marks an extra word.
    Saved<std::string> _lastWordsFound{this, PerLocale{"_LastWordsFoundPropertyName"}};
};
