#include "game/play/board/CrosswordBoardProcessingHelper.h"

#include "base/collections/Search.h"

void CrosswordBoardProcessingHelper::TryOpenCharactersInIntersectingWords(
    const CrosswordModel& crossword, const std::vector<Ref<WordController>>& words, const std::string& word,
    bool forceAsHint, bool isAnimated)
{
    const CrosswordWordModel* opened = crossword.FindWord(word);
    if (!opened)
        return;
    for (const CrosswordWordModel& other : crossword.Words)
    {
        const int letter = other.GetCharIndexIntersectingWord(*opened);
        const int row = IndexWhere(words, [&](const auto& candidate) { return candidate->GetWord() == other.Word; });
        if (letter < 0 || row < 0)
            continue;
        WordController& crossing = *words[size_t(row)];
        if (forceAsHint && !crossing.IsGuessed())
            crossing.OpenCharacterAsHint(letter);
        else
            crossing.OpenCharacter(letter, isAnimated);
    }
}
