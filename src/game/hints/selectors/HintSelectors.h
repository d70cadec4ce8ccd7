#pragma once

#include "game/levels/LevelInfoState.h"

// Selectors only read the saved records of a board, and know nothing of its slots.
using HintWords = std::vector<const WordInfo*>;

// A letter that a selector has chosen.
struct HintLetter
{
    const WordInfo* Word = nullptr;
    int CharIndex = 0;

    // Two words that cross have the same one there.
    const CharacterInfo& Info() const { return *Word->Characters.at(size_t(CharIndex)); }
    bool IsSameCell(const HintLetter& other) const { return &Info() == &other.Info(); }
    // The badge of a video lies on it.
    bool IsMarked() const { return !Info().IsCharacterOpen && Info().HintType != HintType::None; }

    bool operator==(const HintLetter&) const = default;
};

using HintLetters = std::vector<HintLetter>;

// What selectors need to know of a level beside its words.
struct HintLevel
{
    bool IsCrossword = false;
    std::vector<std::string> SeparateWords;
};

class ICharacterHintWordsSelector
{
public:
    virtual ~ICharacterHintWordsSelector() = default;

    // The words of the board that a hint works on; the first ones are served first.
    virtual HintWords SelectWordsToHint(const HintWords& board) = 0;
};

class ICharacterHintCharsSelector
{
public:
    virtual ~ICharacterHintCharsSelector() = default;

    // The closed letters of these words that a hint opens.
    virtual HintLetters SelectCharacters(const HintWords& words) = 0;
};

// A selector that is told of the level before each selection.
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
// A fish or something of an event lies on the letter.
bool HasEventMechanic(const HintLetter& letter);

HintLetters HiddenLetters(const WordInfo& word);
// Closed, and with nothing of an event on them.
HintLetters PlainHiddenLetters(const WordInfo& word);
// The first one with the badge of a video.
std::optional<HintLetter> FindMarkedLetter(const HintWords& words);
// The words that still have a closed letter.
HintWords UnGuessedWords(const HintWords& words);
// Those of them that carry a fish.
HintWords FishWords(const HintWords& words);
}
