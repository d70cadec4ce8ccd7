#pragma once

#include "game/hints/selectors/HintSelectors.h"

class Random;

// A selector that keeps a list of letters for each of its words.
class CharacterSelectorBase : public ICharacterHintCharsSelector
{
protected:
    // In the order of the words. A letter that is taken leaves a gap.
    using CharactersMap = std::vector<std::vector<std::optional<HintLetter>>>;

    // The letters that may be taken: all closed ones, unless a selector knows better.
    virtual CharactersMap CollectCharactersMap(const HintWords& words) const;
    // Strikes the letter, in a crossword also from the word that crosses there.
    static void OnCharSelected(const HintLetter& letter, CharactersMap& map);
    static bool IsUsedUp(const CharactersMap& map);
};

// Takes letters in passes: the first one of each word, then the second one of each, until there are enough.
class FirstCharsSelectorBase : public CharacterSelectorBase
{
public:
    static constexpr int OnePerWord = -1;

    HintLetters SelectCharacters(const HintWords& words) override;
    // The next selection begins with this letter.
    void AddOpenedChar(const HintLetter& letter) { _opened.push_back(letter); }

protected:
    // With isCellHintLast the letter below the badge of a video only fills up.
    FirstCharsSelectorBase(int totalCharsToSelect, bool isCellHintLast)
        : _totalCharsToSelect(totalCharsToSelect),
          _isCellHintLast(isCellHintLast)
    {
    }

    // The order of the words in a pass.
    virtual HintWords ProcessWords(const HintWords& words) const { return words; }

private:
    const int _totalCharsToSelect;
    const bool _isCellHintLast;
    HintLetters _opened;
};

// For hints that are paid with a helper: they leave the letter of a video alone.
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
    HintWords ProcessWords(const HintWords& words) const override;
};

// The letter below the badge of a video; without one, a letter on which a badge has room.
class CellHint1CharacterSelector : public FirstCharsSelectorBase
{
public:
    explicit CellHint1CharacterSelector(int totalCharsToSelect) : FirstCharsSelectorBase(totalCharsToSelect, false) {}

    HintLetters SelectCharacters(const HintWords& words) override;

protected:
    CharactersMap CollectCharactersMap(const HintWords& words) const override;
};

// First letters. Nearly every second use begins with two letters of a word that carries a fish.
class FishFirstCharsSelector : public ICharacterHintCharsSelector, public IStateableHintComponent
{
public:
    static constexpr float NormalOpenLetterInFishWordProbability = 0.5f;
    static constexpr float HighOpenLetterInFishWordProbability = 0.9f;
    static constexpr size_t SelectCharsInFishWordOnHighProbability = 2;

    FishFirstCharsSelector(int charsToSelect, Random& random) : _charsToSelect(charsToSelect), _random(random) {}

    HintLetters SelectCharacters(const HintWords& words) override;
    void ResetState() override { _openLetterInFishWordProbability = NormalOpenLetterInFishWordProbability; }

private:
    const int _charsToSelect;
    Random& _random;
    float _openLetterInFishWordProbability = NormalOpenLetterInFishWordProbability;
};

// The closed letters as one reads them, word after word.
class SequentialCharSelector : public ICharacterHintCharsSelector
{
public:
    explicit SequentialCharSelector(int charsToSelect) : _charsToSelect(charsToSelect) {}

    HintLetters SelectCharacters(const HintWords& words) override;

private:
    const int _charsToSelect;
};

// The first closed letter of every word; the one below the badge of a video only when it is the word's last.
class FirstCharAllUnguessedWordsSelector : public ICharacterHintCharsSelector
{
public:
    HintLetters SelectCharacters(const HintWords& words) override;
};
