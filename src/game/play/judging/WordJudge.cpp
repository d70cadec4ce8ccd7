#include "game/play/judging/WordJudge.h"

#include "base/collections/Search.h"
#include "base/text/Letters.h"
#include "game/levels/LevelInfo.h"

#include <algorithm>

namespace
{
bool IsExtraWord(const LevelInfo& level, const std::string& word)
{
    return CountCharacters(word) >= MinExtraWordLength && level.HasWordInDictionary(word);
}
}

WordVerdict JudgeWord(const LevelInfo& level, std::string_view word)
{
    WordVerdict verdict{.Word = ToLower(word), .IsAfterHint = level.ExtraData().IsHintUsedAfterLastWord};
    const auto& targets = level.WordInfos();
    const int row = IndexWhere(targets, [&](const auto& info) { return EqualIgnoringCase(info->Word, word); });

    if (level.IsExtraWord(verdict.Word) || (row >= 0 && targets[row]->IsGuessed))
        verdict.Result = SelectWordResult::AlreadyFound;
    else if (row >= 0)
    {
        const auto& letters = targets[row]->Characters;
        verdict.Result = SelectWordResult::Found;
        verdict.Row = row;
        verdict.OpenLetters =
            int(std::count_if(letters.begin(), letters.end(), [](const auto& info) { return info->IsCharacterOpen; }));
    }
    else if (IsExtraWord(level, verdict.Word))
        verdict.Result = SelectWordResult::ExtraWord;
    return verdict;
}
