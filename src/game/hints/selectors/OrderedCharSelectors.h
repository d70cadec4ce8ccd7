#pragma once

#include "game/hints/selectors/HintSelectors.h"

class Random;

// A selector that keeps a list of letters for each of its words.
class CharacterSelectorBase : public ICharacterHintCharsSelector
{
protected:
    // One list for each word, in their order. A letter that was taken leaves an empty entry.
    using CharactersMap = std::vector<std::vector<std::optional<HintLetter>>>;

    // The letters that may be taken: all closed ones, unless a selector knows better.
    virtual CharactersMap CollectCharactersMap(const BoardWords& words) const;
    // Removes the letter from the map, in a crossword also from the word that crosses there.
    static void OnCharSelected(const HintLetter& letter, CharactersMap& map);
    static bool IsUsedUp(const CharactersMap& map);
};

// Takes letters in passes: the first one of each word, then the second one of each, until there are enough.
class FirstCharsSelectorBase : public CharacterSelectorBase
{
public:
    static constexpr int OnePerWord = -1;

    HintLetters SelectCharacters(const BoardWords& words) override;
    // The next selection begins with this letter.
    void AddOpenedChar(const HintLetter& letter) { _opened.push_back(letter); }

protected:
    // With isCellHintLast, a letter with a video badge is taken only when there are not enough others.
    FirstCharsSelectorBase(int totalCharsToSelect, bool isCellHintLast)
        : _totalCharsToSelect(totalCharsToSelect),
          _isCellHintLast(isCellHintLast)
    {
    }

    // The order of the words in a pass.
    virtual BoardWords ProcessWords(const BoardWords& words) const { return words; }

private:
    const int _totalCharsToSelect;
    const bool _isCellHintLast;
    HintLetters _opened;
};

// For all hints except the video badge's own: they take a letter with a video badge last.
class FirstCharSelectorCommonHint : public FirstCharsSelectorBase
{
public:
    explicit FirstCharSelectorCommonHint(int totalCharsToSelect) : FirstCharsSelectorBase(totalCharsToSelect, true) {}
};

class NextHiddenCharSelector : public FirstCharSelectorCommonHint
{
public:
    using FirstCharSelectorCommonHint::FirstCharSelectorCommonHint;
};

// Begins with the words whose first closed letter comes earliest, and among them with the shortest.
class CrosswordFirstCharsSelector : public FirstCharSelectorCommonHint
{
public:
    using FirstCharSelectorCommonHint::FirstCharSelectorCommonHint;

protected:
    BoardWords ProcessWords(const BoardWords& words) const override;
};

// Takes the letter with the video badge or, when there is none, a letter that can carry one.
class CellHint1CharacterSelector : public FirstCharsSelectorBase
{
public:
    explicit CellHint1CharacterSelector(int totalCharsToSelect) : FirstCharsSelectorBase(totalCharsToSelect, false) {}

    HintLetters SelectCharacters(const BoardWords& words) override;

protected:
    CharactersMap CollectCharactersMap(const BoardWords& words) const override;
};

// Takes first letters. Nearly every second use starts with two letters of a word that carries a fish.
class FishFirstCharsSelector : public ICharacterHintCharsSelector, public IStateableHintComponent
{
public:
    static constexpr float NormalOpenLetterInFishWordProbability = 0.5f;
    static constexpr float HighOpenLetterInFishWordProbability = 0.9f;
    static constexpr size_t SelectCharsInFishWordOnHighProbability = 2;

    FishFirstCharsSelector(int charsToSelect, Random& random) : _charsToSelect(charsToSelect), _random(random) {}

    HintLetters SelectCharacters(const BoardWords& words) override;
    void ResetState() override { _openLetterInFishWordProbability = NormalOpenLetterInFishWordProbability; }

private:
    const int _charsToSelect;
    Random& _random;
    float _openLetterInFishWordProbability = NormalOpenLetterInFishWordProbability;
};

// Takes the closed letters in reading order, word after word.
class SequentialCharSelector : public ICharacterHintCharsSelector
{
public:
    explicit SequentialCharSelector(int charsToSelect) : _charsToSelect(charsToSelect) {}

    HintLetters SelectCharacters(const BoardWords& words) override;

private:
    const int _charsToSelect;
};

// Takes the first closed letter of every word. One with a video badge counts only if it is the last closed one.
class FirstCharAllUnguessedWordsSelector : public ICharacterHintCharsSelector
{
public:
    HintLetters SelectCharacters(const BoardWords& words) override;
};
