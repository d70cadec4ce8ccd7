#pragma once

#include "game/hints/selectors/HintSelectors.h"

class Random;

// Among equals the order of the board decides. On a finished board every selector answers nothing.

class AllUnGuessedWordsSelector : public ICharacterHintWordsSelector
{
public:
    HintWords SelectWordsToHint(const HintWords& board) override;
};

// So many of the words whose first closed letter comes earliest.
class MinLengthWordsWithMinCharHiddenIndexSelector : public ICharacterHintWordsSelector
{
public:
    static constexpr int AllWords = -1;

    explicit MinLengthWordsWithMinCharHiddenIndexSelector(int wordsToSelect = AllWords) : _wordsToSelect(wordsToSelect)
    {
    }

    HintWords SelectWordsToHint(const HintWords& board) override;

private:
    const int _wordsToSelect;
};

// The one word whose first closed letter comes earliest; the letter below a video's badge counts last of all.
class MinLengthWordsExcludeCellHintWithMinCharHiddenIndexSelector : public ICharacterHintWordsSelector
{
public:
    HintWords SelectWordsToHint(const HintWords& board) override;
};

// Any one of the words whose first closed letter comes earliest.
class RandomWordWithMinCharHiddenIndexSelector : public ICharacterHintWordsSelector
{
public:
    explicit RandomWordWithMinCharHiddenIndexSelector(Random& random) : _random(random) {}

    HintWords SelectWordsToHint(const HintWords& board) override;

private:
    Random& _random;
};

// The one word whose first closed letter comes earliest, among those with a fish if there are any.
class WordWithDailyFishSelector : public ICharacterHintWordsSelector
{
public:
    HintWords SelectWordsToHint(const HintWords& board) override;
};

// That word, then all others from the shortest on.
class FishWordAndOtherMinLengthWordSelector : public ICharacterHintWordsSelector
{
public:
    HintWords SelectWordsToHint(const HintWords& board) override;

private:
    WordWithDailyFishSelector _fishWord;
};

// With each use the next word, from the shortest to the longest and round again.
class IterateThroughWordsWordSelector : public ICharacterHintWordsSelector, public IStateableHintComponent
{
public:
    HintWords SelectWordsToHint(const HintWords& board) override;
    void ResetState() override { _currentIteratingIndex = -1; }

private:
    int _currentIteratingIndex = -1;
};

// By turns the shortest words that have an open letter; the shortest of all while no word has one.
class MinLengthWordWithOpenLettersSelector : public ICharacterHintWordsSelector, public IStateableHintComponent
{
public:
    HintWords SelectWordsToHint(const HintWords& board) override;
    void ResetState() override { _currentIteratingIndex = _currentWordsGroupWordsLength = -1; }

private:
    int _currentIteratingIndex = -1;
    int _currentWordsGroupWordsLength = -1;
};

// The word with the badge of a video, or the one where a badge fits best. In a crossword, words that cross no other
// one come first.
class CellHint1WordSelector : public ICharacterHintWordsSelector, public ILevelRequiredHintComponent
{
public:
    HintWords SelectWordsToHint(const HintWords& board) override;
    void SetLevelInfo(const HintLevel& level) override { _level = level; }

private:
    HintLevel _level;
};
