#pragma once

#include "base/json/Archive.h"
#include "game/events/EventMechanicType.h"
#include "game/hints/HintType.h"

#include <string>
#include <string_view>
#include <vector>

// One letter slot of a board.
struct CharacterInfo
{
    bool IsCharacterOpen = false;
    // What a timed event placed on the letter.
    ::EventMechanicType EventMechanicType = ::EventMechanicType::None;
    // The picture of the daily level's fish on the letter; -1 for none.
    int DailyFishSpriteIndex = -1;
    int BingoNum = 0;
    ::HintType HintType = ::HintType::None;

    void Fields(Archive& a);
};

struct WordInfo
{
    WordInfo() = default;
    // All letters are closed.
    explicit WordInfo(std::string word);

    std::string Word;
    std::vector<CharacterInfo> Characters;
    bool IsGuessed = false;

    void Fields(Archive& a);
};

// What is counted while a level is played; analytics read it.
struct ExtraLevelData
{
    std::string LevelId;
    std::string AnalyticsPackId;
    int OpenCount = 0;
    ::EventMechanicType EventMechanic = ::EventMechanicType::None;
    ::EventMechanicType LevelMechanic = ::EventMechanicType::None;
    // In seconds.
    float PlayTime = 0;
    int CollectedEventItems = 0;
    int RewardedHintUsed = 0;
    int Hint1Used = 0;
    int Hint2Used = 0;
    int Hint3Used = 0;
    int Hint4Used = 0;
    int WrongWordsFound = 0;
    // No word was found since the last hint.
    bool IsHintUsedAfterLastWord = false;
    // What the script that works over the words of a level has done.
    bool IsPostProcessEnabled = false;
    int OriginalWordsCount = 0;
    std::vector<std::string> AddedWords;
    std::vector<std::string> RemovedWords;

    void Fields(Archive& a);
};

// A level in progress, as it is saved and found again.
struct LevelInfoState
{
    std::string Version;
    std::string ConfigVer = "0.0.0";
    std::vector<WordInfo> Words;
    std::vector<std::string> ExtraWords;
    bool IsLevelWithEventMechanics = false;
    bool IsUseHintOnLevel = false;
    int RatingCollected = 0;
    int RVCellHintUseCount = 0;
    ExtraLevelData ExtraData;
    bool IsCrosswordLevel = false;

    void Fields(Archive& a);
};

namespace LevelInfoHelper
{
std::string SerializeLevelInfoState(const LevelInfoState& state);
// An empty or broken text gives an empty board.
LevelInfoState DeserializeLevelInfoState(std::string_view text);
}
