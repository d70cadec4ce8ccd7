#include "game/play/PlayWords.h"

#include "base/text/Letters.h"
#include "engine/journeys/JourneyWords.h"
#include "game/levels/database/CommonLevelsDatabase.h"
#include "game/levels/LevelWords.h"
#include "game/play/board/GameplayController.h"
#include "game/play/board/WordController.h"
#include "game/play/GameLevelController.h"

#include <algorithm>

namespace
{
LevelInfo& RunningLevel(const GameLevelController& levels)
{
    if (!levels.Level())
        throw InvalidState("no level is played");
    return *levels.Level();
}

bool CanBeFormed(std::u32string word, std::u32string letters)
{
    std::sort(word.begin(), word.end());
    std::sort(letters.begin(), letters.end());
    return std::includes(letters.begin(), letters.end(), word.begin(), word.end());
}
}

void AddPlayWords(JourneyWords& words)
{
    // As the player sees it.
    words.Add("level", [](GameLevelController& levels) { return RunningLevel(levels).TotalLevelId + 1; });
    words.Add("letters", [](GameLevelController& levels) { return FromLetters(RunningLevel(levels).Characters); });
    // Those that are still to be found.
    words.Add(
        "words",
        [](GameLevelController& levels)
        {
            std::vector<std::string> left;
            for (const auto& word : RunningLevel(levels).WordInfos())
                if (!word->IsGuessed)
                    left.push_back(word->Word);
            return left;
        });
    // A word that would count as an extra one now.
    words.Add(
        "extra",
        [](GameLevelController& levels, CommonLevelsDatabase& database) -> std::optional<std::string>
        {
            const LevelInfo& level = RunningLevel(levels);
            for (const std::string& word : database.GetAllWords())
                if (CanBeFormed(ToLetters(word), level.Characters) &&
                    JudgeWord(level, word).Result == SelectWordResult::ExtraWord)
                    return word;
            return {};
        });
}
