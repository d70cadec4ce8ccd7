#include "game/play/board/CrosswordBoardProcessingHelper.h"

#include "base/collections/Search.h"
#include "base/text/Letters.h"
#include "game/play/board/WordsListController.h"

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

void CrosswordBoardProcessingHelper::HighlightWordAsFounded(const WordsListController& board, const std::string& word)
{
    for (const auto& row : board.Words())
        if (EqualIgnoringCase(row->GetWord(), word))
            for (const auto& slot : row->Characters())
                board.GetShownSlot(*slot).PlayPulseAnimation(LetterState::Repeat);
}
