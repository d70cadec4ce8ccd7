#pragma once

#include "game/levels/LevelInfoState.h"

// Selectors only read the saved records of a board, and know nothing of its slots.
using BoardWords = std::vector<const WordInfo*>;

// A letter that a selector has chosen.
struct HintLetter
{
    const WordInfo* Word = nullptr;
    int CharIndex = 0;

    // Two crossing words share this record at their common letter.
    const CharacterInfo& Info() const { return *Word->Characters.at(size_t(CharIndex)); }
    bool IsSameCell(const HintLetter& other) const { return &Info() == &other.Info(); }
    // True for a closed letter with a video badge.
    bool HasCellHint() const { return !Info().IsCharacterOpen && Info().HintType != HintType::None; }

    bool operator==(const HintLetter&) const = default;
};

using HintLetters = std::vector<HintLetter>;

// What selectors need to know about a level besides its words.
struct HintLevel
{
    bool IsCrossword = false;
    std::vector<std::string> SeparateWords;
};

class ICharacterHintWordsSelector
{
public:
    virtual ~ICharacterHintWordsSelector() = default;

    // The words in which a hint may open letters, in order of preference.
    virtual BoardWords SelectWordsToHint(const BoardWords& board) = 0;
};

class ICharacterHintCharsSelector
{
public:
    virtual ~ICharacterHintCharsSelector() = default;

    // The closed letters of these words that a hint opens.
    virtual HintLetters SelectCharacters(const BoardWords& words) = 0;
};

// A selector that has to know the level, which is set before each selection.
class ILevelRequiredHintComponent
{
public:
    virtual ~ILevelRequiredHintComponent() = default;
    virtual void SetLevelInfo(const HintLevel& level) = 0;
};

// A selector that remembers something from one use to the next, until a level starts.
class IStateableHintComponent
{
public:
    virtual ~IStateableHintComponent() = default;
    virtual void ResetState() = 0;
};

namespace HintStrategyHelper
{
// Whether the letter carries a fish or an event's item.
bool HasEventMechanic(const HintLetter& letter);

HintLetters HiddenLetters(const WordInfo& word);
// The closed letters that carry neither a fish nor an event's item.
HintLetters HiddenLettersWithoutItem(const WordInfo& word);
// The first letter with a video badge.
std::optional<HintLetter> FindLetterWithCellHint(const BoardWords& words);
// The words that still have a closed letter.
BoardWords UnGuessedWords(const BoardWords& words);
// The words that carry a fish and still have a closed letter.
BoardWords FishWords(const BoardWords& words);
}
