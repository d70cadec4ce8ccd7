#include "game/levels/LevelInfoState.h"

#include "base/json/PlainRecords.h"
#include "base/text/Letters.h"

#include <algorithm>
#include <set>

// Records that several owners share are written like others.
template <IsRecord T>
static void ArchiveValue(Archive& archive, std::shared_ptr<T>& record)
{
    if (archive.IsReading())
        record = std::make_shared<T>();
    Archived::ReadOrWriteAs<T>(archive, record.get());
}

void CharacterInfo::SetCharacterOpen()
{
    IsCharacterOpen = true;
    EventMechanicType = ::EventMechanicType::None;
    DailyFishSpriteIndex = EmptyDailyFishSpriteIndex;
}

void CharacterInfo::Fields(Archive& a)
{
    a("IsCharacterOpen", IsCharacterOpen);
    a("EventMechanicType", EventMechanicType);
    a("DailyFishSpriteIndex", DailyFishSpriteIndex);
    a("BingoNum", BingoNum);
    a("HintType", HintType);
    if (a.IsReading() || IsHintPaid)
        a("IsHintPaid", IsHintPaid);
}

WordInfo::WordInfo(const std::string& word) : Word(word)
{
    for (size_t count = CountCharacters(word); count > 0; --count)
        Characters.push_back(std::make_shared<CharacterInfo>());
}

WordInfo::WordInfo(std::string word, std::vector<std::shared_ptr<CharacterInfo>> characters, bool isGuessed)
    : Word(std::move(word)),
      Characters(std::move(characters)),
      IsGuessed(isGuessed || !HasHiddenCharacter())
{
}

int WordInfo::GetFirstHiddenCharacterIndex() const
{
    const auto isHidden = [](const auto& character) { return !character->IsCharacterOpen; };
    const auto hidden = std::find_if(Characters.begin(), Characters.end(), isHidden);
    return hidden == Characters.end() ? -1 : int(hidden - Characters.begin());
}

bool WordInfo::IsCharacterOpen(int position) const
{
    return position < int(Characters.size()) && Characters.at(size_t(position))->IsCharacterOpen;
}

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

LevelInfoState LevelInfoState::WithConfigVersion(std::string configVersion)
{
    LevelInfoState state;
    state.ConfigVer = std::move(configVersion);
    return state;
}

void LevelInfoState::ResetToDefault()
{
    LevelInfoState empty = WithConfigVersion(ConfigVer);
    empty.Version = Version;
    empty.IsCrosswordLevel = IsCrosswordLevel;
    *this = std::move(empty);
}

bool LevelInfoState::HasUnguessedWord() const
{
    return std::any_of(Words.begin(), Words.end(), [](const auto& word) { return !word->IsGuessed; });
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
    if (a.IsReading() || OwedHint != HintType::None)
        a("OwedHint", OwedHint);
    a("ExtraData", ExtraData);
    a("IsCrosswordLevel", IsCrosswordLevel);
}

std::string LevelInfoHelper::SerializeLevelInfoState(const LevelInfoState& state)
{
    return WritePlain(state);
}

LevelInfoState LevelInfoHelper::DeserializeLevelInfoState(std::string_view text)
{
    // No word may occur twice, because the player can find it only once.
    std::set<std::string> words;
    const auto isWhole = [&words](const auto& word)
    {
        return !word->Word.empty() && word->Characters.size() == CountCharacters(word->Word) &&
               words.insert(ToLower(word->Word)).second;
    };
    try
    {
        LevelInfoState state = text.empty() ? LevelInfoState() : ReadPlain<LevelInfoState>(text);
        // Values that cannot be reached by playing are damaged, and could overflow with the next word.
        if (state.RatingCollected < 0 || state.RatingCollected > 1'000'000)
            state.RatingCollected = 0;
        if (state.ExtraData.PlayTime > 1e9f)
            state.ExtraData.PlayTime = 0;
        return std::all_of(state.Words.begin(), state.Words.end(), isWhole) ? state : LevelInfoState();
    }
    catch (const std::exception&)
    {
        return {};
    }
}

LevelInfoState LevelInfoHelper::DeserializeLevelInfoState(std::string_view text, std::string actualVersion)
{
    return text.empty() ? LevelInfoState::WithConfigVersion(std::move(actualVersion)) : DeserializeLevelInfoState(text);
}
