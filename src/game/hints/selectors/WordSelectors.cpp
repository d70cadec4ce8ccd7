#include "game/hints/selectors/WordSelectors.h"

#include "base/random/Picks.h"

#include <algorithm>

namespace
{
int LengthOfWord(const WordInfo* word)
{
    return int(word->Characters.size());
}

template <class Key>
BoardWords OrderWordsBy(BoardWords words, Key key)
{
    std::ranges::stable_sort(words, {}, key);
    return words;
}

// The word in which the first letter found by lettersOf comes earliest; empty when no word has such a letter.
template <class LettersOf>
BoardWords WordWithEarliest(const BoardWords& words, LettersOf lettersOf)
{
    std::optional<HintLetter> best;
    for (const WordInfo* word : words)
        if (const HintLetters letters = lettersOf(*word); !letters.empty())
            if (!best || letters.front().CharIndex < best->CharIndex)
                best = letters.front();
    return best ? BoardWords{best->Word} : BoardWords();
}

HintLetters HiddenLettersWithoutCellHint(const WordInfo& word)
{
    HintLetters letters = HintStrategyHelper::HiddenLetters(word);
    std::erase_if(letters, std::mem_fn(&HintLetter::HasCellHint));
    return letters;
}

// Moves the position on to the next unfinished word, starting over at the end.
BoardWords NextWordInTurn(const BoardWords& words, int& position)
{
    for (size_t step = 0; step < words.size(); ++step)
    {
        position = (position + 1) % int(words.size());
        if (const WordInfo* word = words[size_t(position)]; word->HasHiddenCharacter())
            return {word};
    }
    return {};
}
}

BoardWords AllUnGuessedWordsSelector::SelectWordsToHint(const BoardWords& board)
{
    return HintStrategyHelper::UnGuessedWords(board);
}

BoardWords MinLengthWordsWithMinCharHiddenIndexSelector::SelectWordsToHint(const BoardWords& board)
{
    BoardWords words = OrderWordsBy(HintStrategyHelper::UnGuessedWords(board), &WordInfo::GetFirstHiddenCharacterIndex);
    if (_wordsToSelect != AllWords && _wordsToSelect < int(words.size()))
        words.resize(size_t(_wordsToSelect));
    return words;
}

BoardWords MinLengthWordsExcludeCellHintWithMinCharHiddenIndexSelector::SelectWordsToHint(const BoardWords& board)
{
    const BoardWords word = WordWithEarliest(board, HiddenLettersWithoutCellHint);
    return word.empty() ? WordWithEarliest(board, HintStrategyHelper::HiddenLetters) : word;
}

BoardWords RandomWordWithMinCharHiddenIndexSelector::SelectWordsToHint(const BoardWords& board)
{
    const BoardWords first = WordWithEarliest(board, HintStrategyHelper::HiddenLetters);
    if (first.empty())
        return {};
    const int earliest = first.front()->GetFirstHiddenCharacterIndex();
    BoardWords words = board;
    std::erase_if(words, [&](const WordInfo* word) { return word->GetFirstHiddenCharacterIndex() != earliest; });
    return GetRandomItems(words, 1, _random);
}

BoardWords WordWithDailyFishSelector::SelectWordsToHint(const BoardWords& board)
{
    const BoardWords withFish = HintStrategyHelper::FishWords(board);
    return WordWithEarliest(withFish.empty() ? board : withFish, HintStrategyHelper::HiddenLetters);
}

BoardWords FishWordAndOtherMinLengthWordSelector::SelectWordsToHint(const BoardWords& board)
{
    BoardWords words = _fishWord.SelectWordsToHint(board);
    for (const WordInfo* word : OrderWordsBy(HintStrategyHelper::UnGuessedWords(board), LengthOfWord))
        if (word != words.front())
            words.push_back(word);
    return words;
}

BoardWords IterateThroughWordsWordSelector::SelectWordsToHint(const BoardWords& board)
{
    return NextWordInTurn(OrderWordsBy(board, LengthOfWord), _currentIteratingIndex);
}

BoardWords MinLengthWordWithOpenLettersSelector::SelectWordsToHint(const BoardWords& board)
{
    const BoardWords unguessed = OrderWordsBy(HintStrategyHelper::UnGuessedWords(board), LengthOfWord);
    if (unguessed.empty())
        return {};
    BoardWords started = unguessed;
    std::erase_if(
        started,
        [](const WordInfo* word) { return std::ranges::none_of(word->Characters, &CharacterInfo::IsCharacterOpen); });

    BoardWords group = started.empty() ? unguessed : started;
    const int length = LengthOfWord(group.front());
    std::erase_if(group, [&](const WordInfo* word) { return LengthOfWord(word) != length; });

    const int marker = started.empty() ? int(group.size()) : length;
    if (std::exchange(_currentWordsGroupWordsLength, marker) != marker)
        _currentIteratingIndex = -1;
    return NextWordInTurn(group, _currentIteratingIndex);
}

BoardWords CellHint1WordSelector::SelectWordsToHint(const BoardWords& board)
{
    const auto crosses = [&](const WordInfo* word)
    { return std::ranges::find(_level.SeparateWords, word->Word) == _level.SeparateWords.end(); };
    BoardWords separate = board;
    std::erase_if(separate, crosses);

    const BoardWords& words = separate.empty() ? board : separate;
    if (const auto withCellHint = HintStrategyHelper::FindLetterWithCellHint(words))
        return {withCellHint->Word};
    return WordWithEarliest(words, HintStrategyHelper::HiddenLettersWithoutItem);
}
