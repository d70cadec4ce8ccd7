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

// The words that the player has found last, and what extra words have filled.
class FoundWordsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // Words of the last levels, the oldest first.
    std::vector<FoundWord> LastWordsFound() const;
    // Forgets the oldest words when there are more than maxCount.
    void AddLastFoundWord(const std::string& word, bool isExtraWord, int maxCount);

    Saved<int> CountOfBonusWordsWins{this, PerLocale{"_CountOfBonusWordsWins"}};
    Saved<int> CurrentBonusWordsProgreess{this, PerLocale{"_CurrentBonusWordsProgreess"}};
    Saved<bool> IsQuestAlreadyCompleted{this, "_IsQuestAlreadyCompletePropertyName"};

private:
    // "cat#1;dog#0"
    Saved<std::string> _lastWordsFound{this, PerLocale{"_LastWordsFoundPropertyName"}};
};
