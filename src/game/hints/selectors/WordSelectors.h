#pragma once

#include "game/hints/selectors/HintSelectors.h"

class Random;

// All selectors here keep the order of the board among equal words, and choose nothing on a finished board.

class AllUnGuessedWordsSelector : public ICharacterHintWordsSelector
{
public:
    BoardWords SelectWordsToHint(const BoardWords& board) override;
};

// Chooses the given number of words, those whose first closed letter comes earliest.
class MinLengthWordsWithMinCharHiddenIndexSelector : public ICharacterHintWordsSelector
{
public:
    static constexpr int AllWords = -1;

    explicit MinLengthWordsWithMinCharHiddenIndexSelector(int wordsToSelect = AllWords) : _wordsToSelect(wordsToSelect)
    {
    }

    BoardWords SelectWordsToHint(const BoardWords& board) override;

private:
    const int _wordsToSelect;
};

// Chooses the word whose first closed letter comes earliest. Letters with a video badge count only if there are no
// others.
class MinLengthWordsExcludeCellHintWithMinCharHiddenIndexSelector : public ICharacterHintWordsSelector
{
public:
    BoardWords SelectWordsToHint(const BoardWords& board) override;
};

// Chooses a random one of the words whose first closed letter comes earliest.
class RandomWordWithMinCharHiddenIndexSelector : public ICharacterHintWordsSelector
{
public:
    explicit RandomWordWithMinCharHiddenIndexSelector(Random& random) : _random(random) {}

    BoardWords SelectWordsToHint(const BoardWords& board) override;

private:
    Random& _random;
};

// Chooses the word whose first closed letter comes earliest, among those with a fish if there are any.
class WordWithDailyFishSelector : public ICharacterHintWordsSelector
{
public:
    BoardWords SelectWordsToHint(const BoardWords& board) override;
};

// Chooses the word of WordWithDailyFishSelector, then all others from the shortest to the longest.
class FishWordAndOtherMinLengthWordSelector : public ICharacterHintWordsSelector
{
public:
    BoardWords SelectWordsToHint(const BoardWords& board) override;

private:
    WordWithDailyFishSelector _fishWord;
};

// Chooses the next word with each use, from the shortest to the longest, and then starts over.
class IterateThroughWordsWordSelector : public ICharacterHintWordsSelector, public IStateableHintComponent
{
public:
    BoardWords SelectWordsToHint(const BoardWords& board) override;
    void ResetState() override { _currentIteratingIndex = -1; }

private:
    int _currentIteratingIndex = -1;
};

// Takes turns among the shortest words that have an open letter or, if there are none, among the shortest of all.
class MinLengthWordWithOpenLettersSelector : public ICharacterHintWordsSelector, public IStateableHintComponent
{
public:
    BoardWords SelectWordsToHint(const BoardWords& board) override;
    void ResetState() override { _currentIteratingIndex = _currentWordsGroupWordsLength = -1; }

private:
    int _currentIteratingIndex = -1;
    int _currentWordsGroupWordsLength = -1;
};

// Chooses the word with the video badge, or else the one where a badge fits earliest. If a crossword has words that
// cross no others, only these are considered.
class CellHint1WordSelector : public ICharacterHintWordsSelector, public ILevelRequiredHintComponent
{
public:
    BoardWords SelectWordsToHint(const BoardWords& board) override;
    void SetLevelInfo(const HintLevel& level) override { _level = level; }

private:
    HintLevel _level;
};
