#include "game/hints/choosing/UserChooseHintOverrides.h"

#include "base/random/Picks.h"

#include <algorithm>

namespace
{
BoardWords LongestWordsThrough(const BoardWords& board, const HintLetter& cell)
{
    const auto isThatCell = [&](const auto& letter) { return letter.get() == &cell.Info(); };
    BoardWords words = HintStrategyHelper::UnGuessedWords(board);
    std::erase_if(words, [&](const WordInfo* word) { return std::ranges::none_of(word->Characters, isThatCell); });
    size_t longest = 0;
    for (const WordInfo* word : words)
        longest = std::max(longest, word->Characters.size());
    std::erase_if(words, [&](const WordInfo* word) { return word->Characters.size() < longest; });
    return words;
}
}

HintLetters CrosswordFullWordUserChooseHintOverride::OverrideUsedHint(
    const HintLevel& level, const BoardWords& board, const HintLetter& tapped)
{
    if (!CanUseHintOn(level, board, tapped))
        return {};
    return HintStrategyHelper::HiddenLetters(*GetRandomItem(LongestWordsThrough(board, tapped), _random));
}

bool CrosswordFullWordUserChooseHintOverride::CanUseHintOn(
    const HintLevel& level, const BoardWords& board, const HintLetter& tapped) const
{
    return level.IsCrossword && !LongestWordsThrough(board, tapped).empty();
}
