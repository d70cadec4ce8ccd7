#include "game/levels/LevelInfoState.h"

#include "base/json/PlainRecords.h"
#include "base/text/Letters.h"

#include <exception>
#include <utility>

void CharacterInfo::Fields(Archive& a)
{
    a("IsCharacterOpen", IsCharacterOpen);
    a("EventMechanicType", EventMechanicType);
    a("DailyFishSpriteIndex", DailyFishSpriteIndex);
    a("BingoNum", BingoNum);
    a("HintType", HintType);
}

WordInfo::WordInfo(std::string word) : Word(std::move(word)), Characters(CountLetters(Word)) {}

void WordInfo::Fields(Archive& a)
{
    a("Word", Word);
    a("Characters", Characters);
    a("IsGuessed", IsGuessed);
}

void ExtraLevelData::Fields(Archive& a)
{
    a("LevelId", LevelId);
    a("AnalyticsPackId", AnalyticsPackId);
    a("OpenCount", OpenCount);
    a("EventMechanic", EventMechanic);
    a("LevelMechanic", LevelMechanic);
    a("PlayTime", PlayTime);
    a("CollectedEventItems", CollectedEventItems);
    a("RewardedHintUsed", RewardedHintUsed);
    a("Hint1Used", Hint1Used);
    a("Hint2Used", Hint2Used);
    a("Hint3Used", Hint3Used);
    a("Hint4Used", Hint4Used);
    a("WrongWordsFound", WrongWordsFound);
    a("hualwf", IsHintUsedAfterLastWord);
    a("ppen", IsPostProcessEnabled);
    a("owc", OriginalWordsCount);
    a("addwds", AddedWords);
    a("remwds", RemovedWords);
}

void LevelInfoState::Fields(Archive& a)
{
    a("Version", Version);
    a("ConfigVer", ConfigVer);
    a("Words", Words);
    a("ExtraWords", ExtraWords);
    a("IsLevelWithEventMechanics", IsLevelWithEventMechanics);
    a("IsUseHintOnLevel", IsUseHintOnLevel);
    a("RatingCollected", RatingCollected);
    a("RVCellHintUseCount", RVCellHintUseCount);
    a("ExtraData", ExtraData);
    a("IsCrosswordLevel", IsCrosswordLevel);
}

std::string LevelInfoHelper::SerializeLevelInfoState(const LevelInfoState& state)
{
    return WritePlain(state);
}

LevelInfoState LevelInfoHelper::DeserializeLevelInfoState(std::string_view text)
{
    try
    {
        return text.empty() ? LevelInfoState() : ReadPlain<LevelInfoState>(text);
    }
    catch (const std::exception&)
    {
        return {};
    }
}
