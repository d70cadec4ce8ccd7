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
HintWords OrderWordsBy(HintWords words, Key key)
{
    std::ranges::stable_sort(words, {}, key);
    return words;
}

// The word in which the first letter found by lettersOf comes earliest; empty when no word has such a letter.
template <class LettersOf>
HintWords WordWithEarliest(const HintWords& words, LettersOf lettersOf)
{
    std::optional<HintLetter> best;
    for (const WordInfo* word : words)
        if (const HintLetters letters = lettersOf(*word); !letters.empty())
            if (!best || letters.front().CharIndex < best->CharIndex)
                best = letters.front();
    return best ? HintWords{best->Word} : HintWords();
}

HintLetters UnmarkedHiddenLetters(const WordInfo& word)
{
    HintLetters letters = HintStrategyHelper::HiddenLetters(word);
    std::erase_if(letters, std::mem_fn(&HintLetter::IsMarked));
    return letters;
}

// Moves the position on to the next unfinished word, starting over at the end.
HintWords NextWordInTurn(const HintWords& words, int& position)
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

HintWords AllUnGuessedWordsSelector::SelectWordsToHint(const HintWords& board)
{
    return HintStrategyHelper::UnGuessedWords(board);
}

HintWords MinLengthWordsWithMinCharHiddenIndexSelector::SelectWordsToHint(const HintWords& board)
{
    HintWords words = OrderWordsBy(HintStrategyHelper::UnGuessedWords(board), &WordInfo::GetFirstHiddenCharacterIndex);
    if (_wordsToSelect != AllWords && _wordsToSelect < int(words.size()))
        words.resize(size_t(_wordsToSelect));
    return words;
}

HintWords MinLengthWordsExcludeCellHintWithMinCharHiddenIndexSelector::SelectWordsToHint(const HintWords& board)
{
    const HintWords word = WordWithEarliest(board, UnmarkedHiddenLetters);
    return word.empty() ? WordWithEarliest(board, HintStrategyHelper::HiddenLetters) : word;
}

HintWords RandomWordWithMinCharHiddenIndexSelector::SelectWordsToHint(const HintWords& board)
{
    const HintWords first = WordWithEarliest(board, HintStrategyHelper::HiddenLetters);
    if (first.empty())
        return {};
    const int earliest = first.front()->GetFirstHiddenCharacterIndex();
    HintWords words = board;
    std::erase_if(words, [&](const WordInfo* word) { return word->GetFirstHiddenCharacterIndex() != earliest; });
    return GetRandomItems(words, 1, _random);
}

HintWords WordWithDailyFishSelector::SelectWordsToHint(const HintWords& board)
{
    const HintWords withFish = HintStrategyHelper::FishWords(board);
    return WordWithEarliest(withFish.empty() ? board : withFish, HintStrategyHelper::HiddenLetters);
}

HintWords FishWordAndOtherMinLengthWordSelector::SelectWordsToHint(const HintWords& board)
{
    HintWords words = _fishWord.SelectWordsToHint(board);
    for (const WordInfo* word : OrderWordsBy(HintStrategyHelper::UnGuessedWords(board), LengthOfWord))
        if (word != words.front())
            words.push_back(word);
    return words;
}

HintWords IterateThroughWordsWordSelector::SelectWordsToHint(const HintWords& board)
{
    return NextWordInTurn(OrderWordsBy(board, LengthOfWord), _currentIteratingIndex);
}

HintWords MinLengthWordWithOpenLettersSelector::SelectWordsToHint(const HintWords& board)
{
    const HintWords unguessed = OrderWordsBy(HintStrategyHelper::UnGuessedWords(board), LengthOfWord);
    if (unguessed.empty())
        return {};
    HintWords begun = unguessed;
    std::erase_if(
        begun,
        [](const WordInfo* word) { return std::ranges::none_of(word->Characters, &CharacterInfo::IsCharacterOpen); });

    HintWords group = begun.empty() ? unguessed : begun;
    const int length = LengthOfWord(group.front());
    std::erase_if(group, [&](const WordInfo* word) { return LengthOfWord(word) != length; });

    const int marker = begun.empty() ? int(group.size()) : length;
    if (std::exchange(_currentWordsGroupWordsLength, marker) != marker)
        _currentIteratingIndex = -1;
    return NextWordInTurn(group, _currentIteratingIndex);
}

HintWords CellHint1WordSelector::SelectWordsToHint(const HintWords& board)
{
    const auto crosses = [&](const WordInfo* word)
    { return std::ranges::find(_level.SeparateWords, word->Word) == _level.SeparateWords.end(); };
    HintWords separate = board;
    std::erase_if(separate, crosses);

    const HintWords& words = separate.empty() ? board : separate;
    if (const auto marked = HintStrategyHelper::FindMarkedLetter(words))
        return {marked->Word};
    return WordWithEarliest(words, HintStrategyHelper::PlainHiddenLetters);
}
