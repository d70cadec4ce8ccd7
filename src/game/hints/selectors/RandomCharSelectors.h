#pragma once

#include "game/hints/selectors/OrderedCharSelectors.h"

// Draws letters of a crossword, each from a word that it chooses first. Other levels get none.
class CrosswordRandomCharsSelectorBase : public CharacterSelectorBase, public ILevelRequiredHintComponent
{
public:
    HintLetters SelectCharacters(const HintWords& words) override;
    void SetLevelInfo(const HintLevel& level) override { _isCrossword = level.IsCrossword; }

protected:
    // With isCellHintLast the letter below the badge of a video only fills up.
    CrosswordRandomCharsSelectorBase(int charsToSelect, bool isCellHintLast, Random& random)
        : _random(random),
          _charsToSelect(charsToSelect),
          _isCellHintLast(isCellHintLast)
    {
    }

    // The place of the word that this step draws from.
    virtual size_t GetWordControllerOnIteration(size_t wordsCount, size_t step) = 0;

    Random& _random;

private:
    const int _charsToSelect;
    const bool _isCellHintLast;
    bool _isCrossword = false;
};

class CrosswordRandomCharSelectorCommonHint : public CrosswordRandomCharsSelectorBase
{
public:
    CrosswordRandomCharSelectorCommonHint(int charsToSelect, Random& random)
        : CrosswordRandomCharsSelectorBase(charsToSelect, true, random)
    {
    }
};

// Each letter from any word.
class CrosswordRandomCharsSelector : public CrosswordRandomCharSelectorCommonHint
{
public:
    using CrosswordRandomCharSelectorCommonHint::CrosswordRandomCharSelectorCommonHint;

protected:
    size_t GetWordControllerOnIteration(size_t wordsCount, size_t step) override;
};

// A letter from each word in turn.
class CrosswordSequentialRandomCharsSelector : public CrosswordRandomCharSelectorCommonHint
{
public:
    using CrosswordRandomCharSelectorCommonHint::CrosswordRandomCharSelectorCommonHint;

protected:
    size_t GetWordControllerOnIteration(size_t wordsCount, size_t step) override { return step % wordsCount; }
};

// Any one letter of each word.
class RandomCharSelector : public ICharacterHintCharsSelector
{
public:
    explicit RandomCharSelector(Random& random) : _random(random) {}

    HintLetters SelectCharacters(const HintWords& words) override;

private:
    Random& _random;
};

// So many letters from anywhere. The one below the badge of a video only fills up, or else is the first of them.
class RandomCharsFromAllPositionsSelector : public ICharacterHintCharsSelector
{
public:
    RandomCharsFromAllPositionsSelector(int numberOfHints, bool isCellHintLast, bool isExcludeEvent, Random& random)
        : _numberOfHints(numberOfHints),
          _isCellHintLast(isCellHintLast),
          _isExcludeEvent(isExcludeEvent),
          _random(random)
    {
    }

    HintLetters SelectCharacters(const HintWords& words) override;
    // Here the letter of a video always comes last.
    HintLetters SelectWithout(const HintWords& words, const HintLetters& without);

    // In the order of reading; a crossing once. isExcludeEvent only spares the very last letter of the board.
    static HintLetters AllClosedChars(const HintWords& words, bool isExcludeEvent);

private:
    const int _numberOfHints;
    const bool _isCellHintLast;
    const bool _isExcludeEvent;
    Random& _random;
};

// The letter below the badge of a video, and some more.
class CellHint3RandomCharacterSelector : public RandomCharsFromAllPositionsSelector
{
public:
    CellHint3RandomCharacterSelector(int totalCharsToSelect, Random& random)
        : RandomCharsFromAllPositionsSelector(totalCharsToSelect, false, true, random)
    {
    }
};

// First letters, then random ones of the words that have got none.
class NextHiddenCharWithRandomCharsSelector : public ICharacterHintCharsSelector
{
public:
    NextHiddenCharWithRandomCharsSelector(int firstCharsCount, int randomCharsCount, Random& random)
        : _nextHiddenCharSelector(firstCharsCount),
          _randomCharsFromAllPositionsSelector(randomCharsCount, true, false, random)
    {
    }

    HintLetters SelectCharacters(const HintWords& words) override;

protected:
    NextHiddenCharSelector _nextHiddenCharSelector;

private:
    RandomCharsFromAllPositionsSelector _randomCharsFromAllPositionsSelector;
};

// The same, but the first one is any letter of a word that carries a fish.
class FishFirstCharsWithRandomCharsSelector : public NextHiddenCharWithRandomCharsSelector
{
public:
    FishFirstCharsWithRandomCharsSelector(int firstCharsCount, int randomCharsCount, Random& random)
        : NextHiddenCharWithRandomCharsSelector(firstCharsCount, randomCharsCount, random),
          _random(random)
    {
    }

    HintLetters SelectCharacters(const HintWords& words) override;

private:
    Random& _random;
};

// Random letters, the first of them in a word that carries a fish.
class FishRandomCharsSelector : public ICharacterHintCharsSelector
{
public:
    FishRandomCharsSelector(int charsToSelect, Random& random) : _charsToSelect(charsToSelect), _random(random) {}

    HintLetters SelectCharacters(const HintWords& words) override;

private:
    const int _charsToSelect;
    Random& _random;
};
