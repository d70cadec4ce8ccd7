#include "game/analytics/bi/BiAnalyticsHelper.h"

#include "base/math/Arithmetic.h"
#include "base/text/Letters.h"
#include "game/analytics/bi/BiWordsSelectedTracker.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/levels/DailyLevelInfo.h"

#include <map>

namespace
{
const std::map<EventMechanicType, const char*> BiMechanicNames{
    {EventMechanicType::StarWord, "star_word"},
    {EventMechanicType::RedStar, "red_star"},
    {EventMechanicType::Octopus, "octopus"},
    {EventMechanicType::TwoFishes, "two_fishes"}};

const std::map<EventMechanicType, const char*> BiEventNames{
    {EventMechanicType::FakeContest, "regatta"},
    {EventMechanicType::CustomEvent, "custom_event"},
    {EventMechanicType::Christmas, "christmas"},
    {EventMechanicType::KnowledgeEvent, "knowledge_marathon"}};

std::string SortedPattern(std::u32string letters)
{
    std::ranges::sort(letters);
    return ToUpper(FromLetters(letters));
}

int CountEventObjects(const LevelInfo& level)
{
    int count = 0;
    for (const auto& word : level.WordInfos())
        for (const auto& letter : word->Characters)
            count += letter->EventMechanicType == level.ExtraData().EventMechanic;
    return count;
}

Json ListOfWords(const std::vector<std::string>& words)
{
    Json list = Json::Array();
    for (const std::string& word : words)
        list.Add(word);
    return list;
}

void FillLevelStart(Json& map, const LevelInfo& level, const BiChain& chain)
{
    const ExtraLevelData& data = level.ExtraData();
    map.Set("chain", chain.Name);
    map.Set("chain_level_number", chain.LevelNumber);
    map.Set("level_id", data.LevelId);
    map.Set("line_levels_id", "pack_id." + (data.AnalyticsPackId.empty() ? "null" : data.AnalyticsPackId));
    map.Set("open_number", data.OpenCount);
    map.Set("pattern", SortedPattern(level.Characters));
    map.Set("total_words", int(level.Words.size()));
    if (BiEventNames.contains(data.EventMechanic))
    {
        map.Set("active_event", BiEventNames.at(data.EventMechanic));
        map.Set("event_objects", CountEventObjects(level));
    }
    if (BiMechanicNames.contains(data.LevelMechanic))
        map.Set("mechanics", BiMechanicNames.at(data.LevelMechanic));
    map.Set("is_modifiable", data.IsPostProcessEnabled);
    if (!data.IsPostProcessEnabled)
        return;
    map.Set("added_word", ListOfWords(data.AddedWords));
    map.Set("removed_word", ListOfWords(data.RemovedWords));
    map.Set("original_word_count", data.OriginalWordsCount);
}

void FillLevelResult(Json& map, const LevelInfo& level)
{
    const ExtraLevelData& data = level.ExtraData();
    map.Set("bonus_words_found", level.BonusWordsFound());
    map.Set("combo_points_earned", level.State.RatingCollected);
    map.Set("complete_time", RoundToInt(data.PlayTime));
    if (const auto* daily = dynamic_cast<const DailyLevelInfo*>(&level))
        map.Set("daily_level_score", daily->StarsCount);
    if (map.Find("active_event"))
        map.Set("event_objects", data.CollectedEventItems);
    map.Set("hints_for_ad_used", data.RewardedHintUsed);
    map.Set("hint_open_first_letter_used", data.Hint1Used);
    map.Set("hint_open_any_letter_used", data.Hint2Used);
    map.Set("hint_open_several_letters_used", data.Hint3Used);
    map.Set("auto_openers_used", data.Hint4Used);
    map.Set("wrong_words_found", data.WrongWordsFound);
}
}

BiChain BiAnalyticsHelper::ExtractChain(const LevelInfo& level) const
{
    // PassedLevels already includes a completed level. Subtracting it gives both events of a level the same number.
    if (const auto* daily = dynamic_cast<const DailyLevelInfo*>(&level))
        return {"daily", _daily.PassedLevels - (daily->IsPassed ? 1 : 0)};
    if (level.IsCrossword())
        return {"crossword", level.TotalLevelId + 1};
    return {"common", level.TotalLevelId};
}

Json BiAnalyticsHelper::GetLevelStatedEventParameters(const LevelInfo& level)
{
    Json map = Json::Object();
    _guard([&] { FillLevelStart(map, level, ExtractChain(level)); });
    return map;
}

Json BiAnalyticsHelper::GetLevelCompletedEventParameters(const LevelInfo& level)
{
    Json map = GetLevelStatedEventParameters(level);
    _guard([&] { FillLevelResult(map, level); });
    _words.ApplyCompleteEvent(map);
    return map;
}
