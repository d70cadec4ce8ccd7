#pragma once

#include "game/hints/selectors/OrderedCharSelectors.h"

// Takes random letters of a crossword: first it chooses a word, then a letter in it. Takes none in other levels.
class CrosswordRandomCharsSelectorBase : public CharacterSelectorBase, public ILevelRequiredHintComponent
{
public:
    HintLetters SelectCharacters(const BoardWords& words) override;
    void SetLevelInfo(const HintLevel& level) override { _isCrossword = level.IsCrossword; }

protected:
    // With isCellHintLast, a letter with a video badge is taken only when there are not enough others.
    CrosswordRandomCharsSelectorBase(int charsToSelect, bool isCellHintLast, Random& random)
        : _random(random),
          _charsToSelect(charsToSelect),
          _isCellHintLast(isCellHintLast)
    {
    }

    // The index of the word from which this step takes a letter.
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

// Takes each letter from a random word.
class CrosswordRandomCharsSelector : public CrosswordRandomCharSelectorCommonHint
{
public:
    using CrosswordRandomCharSelectorCommonHint::CrosswordRandomCharSelectorCommonHint;

protected:
    size_t GetWordControllerOnIteration(size_t wordsCount, size_t step) override;
};

// Takes one letter from each word in turn.
class CrosswordSequentialRandomCharsSelector : public CrosswordRandomCharSelectorCommonHint
{
public:
    using CrosswordRandomCharSelectorCommonHint::CrosswordRandomCharSelectorCommonHint;

protected:
    size_t GetWordControllerOnIteration(size_t wordsCount, size_t step) override { return step % wordsCount; }
};

// Takes one random letter of each word.
class RandomCharSelector : public ICharacterHintCharsSelector
{
public:
    explicit RandomCharSelector(Random& random) : _random(random) {}

    HintLetters SelectCharacters(const BoardWords& words) override;

private:
    Random& _random;
};

// Takes random letters of all words. With isCellHintLast, one with a video badge is taken only when there are not
// enough others; otherwise it comes first.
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

    HintLetters SelectCharacters(const BoardWords& words) override;
    // Takes random letters except the given ones. A letter with a video badge always comes last here.
    HintLetters SelectWithout(const BoardWords& words, const HintLetters& without);

    // In reading order, each crossing once. With isExcludeEvent the result is empty if the only closed letter left
    // carries a fish or an event's item.
    static HintLetters AllClosedChars(const BoardWords& words, bool isExcludeEvent);

private:
    const int _numberOfHints;
    const bool _isCellHintLast;
    const bool _isExcludeEvent;
    Random& _random;
};

// Takes the letter with the video badge and some random ones.
class CellHint3RandomCharacterSelector : public RandomCharsFromAllPositionsSelector
{
public:
    CellHint3RandomCharacterSelector(int totalCharsToSelect, Random& random)
        : RandomCharsFromAllPositionsSelector(totalCharsToSelect, false, true, random)
    {
    }
};

// Takes first letters, then random ones from words that have not received any.
class NextHiddenCharWithRandomCharsSelector : public ICharacterHintCharsSelector
{
public:
    NextHiddenCharWithRandomCharsSelector(int firstCharsCount, int randomCharsCount, Random& random)
        : _nextHiddenCharSelector(firstCharsCount),
          _randomCharsFromAllPositionsSelector(randomCharsCount, true, false, random)
    {
    }

    HintLetters SelectCharacters(const BoardWords& words) override;

protected:
    NextHiddenCharSelector _nextHiddenCharSelector;

private:
    RandomCharsFromAllPositionsSelector _randomCharsFromAllPositionsSelector;
};

// Like its base class, but starts with a random letter of a word that carries a fish.
class FishFirstCharsWithRandomCharsSelector : public NextHiddenCharWithRandomCharsSelector
{
public:
    FishFirstCharsWithRandomCharsSelector(int firstCharsCount, int randomCharsCount, Random& random)
        : NextHiddenCharWithRandomCharsSelector(firstCharsCount, randomCharsCount, random),
          _random(random)
    {
    }

    HintLetters SelectCharacters(const BoardWords& words) override;

private:
    Random& _random;
};

// Takes random letters, the first of them from a word that carries a fish.
class FishRandomCharsSelector : public ICharacterHintCharsSelector
{
public:
    FishRandomCharsSelector(int charsToSelect, Random& random) : _charsToSelect(charsToSelect), _random(random) {}

    HintLetters SelectCharacters(const BoardWords& words) override;

private:
    const int _charsToSelect;
    Random& _random;
};
