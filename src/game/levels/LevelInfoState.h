#pragma once

#include "base/json/Archive.h"
#include "game/levels/EventMechanicType.h"
#include "game/levels/HintType.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

// One letter of a target word, as the board keeps it between two visits.
struct CharacterInfo
{
    static constexpr int EmptyDailyFishSpriteIndex = -1;

    bool IsCharacterOpen = false;
    // The event's item on this letter.
    ::EventMechanicType EventMechanicType = ::EventMechanicType::None;
    int DailyFishSpriteIndex = EmptyDailyFishSpriteIndex;
    int BingoNum = 0;
    // The hint that the video badge on this letter offers, or None without a badge.
    ::HintType HintType = ::HintType::None;
    // A helper is on its way to this letter. If the game ends before it arrives, loading the board opens the letter.
    bool IsHintPaid = false;

    bool HasDailyFish() const { return DailyFishSpriteIndex != EmptyDailyFishSpriteIndex; }
    // Also removes the event's item and the fish from the letter.
    void SetCharacterOpen();

    void Fields(Archive& a);
};

// One target word. Its row on the board and the level share this record; crossing words share the letter they cross in.
struct WordInfo
{
    std::string Word;
    std::vector<std::shared_ptr<CharacterInfo>> Characters;
    bool IsGuessed = false;

    WordInfo() = default;
    // With all letters closed.
    explicit WordInfo(const std::string& word);
    // A word without a closed letter is guessed.
    WordInfo(std::string word, std::vector<std::shared_ptr<CharacterInfo>> characters, bool isGuessed);

    // -1 when all are open.
    int GetFirstHiddenCharacterIndex() const;
    bool HasHiddenCharacter() const { return GetFirstHiddenCharacterIndex() >= 0; }
    // Returns false for positions after the end of the word.
    bool IsCharacterOpen(int position) const;

    void Fields(Archive& a);
};

// What reports want to know of a level; it is saved with its board.
struct ExtraLevelData
{
    // Empty when no script has chosen the level.
    std::string LevelId;
    std::string AnalyticsPackId;
    int OpenCount = 0;
    EventMechanicType EventMechanic = EventMechanicType::None;
    EventMechanicType LevelMechanic = EventMechanicType::None;
    // In seconds.
    float PlayTime = 0;
    int CollectedEventItems = 0;
    int RewardedHintUsed = 0;
    int Hint1Used = 0;
    int Hint2Used = 0;
    int Hint3Used = 0;
    int Hint4Used = 0;
    int WrongWordsFound = 0;
    // Whether a hint was used since the most recent word was found.
    bool IsHintUsedAfterLastWord = false;
    // How the level script has changed the words of the level.
    bool IsPostProcessEnabled = false;
    int OriginalWordsCount = 0;
    std::vector<std::string> AddedWords;
    std::vector<std::string> RemovedWords;

    void Fields(Archive& a);
};

// A level in progress, exactly as the player left it.
struct LevelInfoState
{
    std::string Version;
    std::string ConfigVer = "0.0.0";
    // In the order of the board.
    std::vector<std::shared_ptr<WordInfo>> Words;
    std::vector<std::string> ExtraWords;
    bool IsLevelWithEventMechanics = false;
    bool IsUseHintOnLevel = false;
    int RatingCollected = 0;
    int RVCellHintUseCount = 0;
    // A hint that was paid for with a video, but whose letters were not chosen yet. Loading the board uses it.
    HintType OwedHint = HintType::None;
    ExtraLevelData ExtraData;
    bool IsCrosswordLevel = false;

    static LevelInfoState WithConfigVersion(std::string configVersion);

    bool HasUnguessedWord() const;
    // Clears the board, but keeps its versions and whether it is a crossword.
    void ResetToDefault();

    void Fields(Archive& a);
};

namespace LevelInfoHelper
{
std::string SerializeLevelInfoState(const LevelInfoState& state);
// Returns an empty board if the text is empty or damaged, because half a board could never be completed.
LevelInfoState DeserializeLevelInfoState(std::string_view text);
// Returns an empty board with this configuration version if the text is empty.
LevelInfoState DeserializeLevelInfoState(std::string_view text, std::string actualVersion);
}
