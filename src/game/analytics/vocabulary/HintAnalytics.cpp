#include "game/analytics/AppAnalytics.h"

#include "base/text/Format.h"
#include "base/text/Split.h"
#include "game/analytics/AnalyticConsts.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/WordsMeaningDialogState.h"
#include "game/hints/HintTypeConverter.h"
#include "game/levels/GameType.h"
#include "game/play/facts/MainLevelFactsList.h"

namespace
{
// Crosswords have separate event names. Outside a level there is no name, so this throws.
const char* NameByGameType(GameType type, const char* name, const char* crosswordName, std::string_view what)
{
    if (type == GameType::None)
        throw InvalidState(Format("Can't track {0} when GameType == None", what));
    return type == GameType::Crossword ? crosswordName : name;
}

const char* GetCumulativeSource(GameType type)
{
    return NameByGameType(type, "click_cumulative_hint", "crossword_click_cumulative_hint", "hint usage");
}

const char* GetWordCollectSource(GameType type)
{
    return NameByGameType(type, "bonus_words_collect", "crossword_bonus_words_collect", "word collected");
}

const char* GetDictionaryClickSource(GameType type)
{
    return NameByGameType(type, "dictionary_click", "crossword_dictionary_click", "dictionary click");
}

const char* GetWordsMeaningDialogStateValue(WordsMeaningDialogState state)
{
    switch (state)
    {
    case WordsMeaningDialogState::WordDefinition:
        return "word_definition";
    case WordsMeaningDialogState::NoConnection:
        return "no_connection";
    case WordsMeaningDialogState::Error:
        return "error";
    case WordsMeaningDialogState::NoDefinition:
        return "no_definition";
    }
    throw RangeError("state is out of range: " + EnumName(state));
}
}

void AppAnalytics::TrackClickHintWithoutMoney(HintType hintType, int levelId)
{
    Guard(
        [&]
        {
            TrackEvent(
                Format("click_hint_without_hints ({0})", HintTypeConverter::MapToOldName(hintType)), "level", levelId);
        });
}

void AppAnalytics::TrackClickHint(int hintCost, HintType hintType, int levelId)
{
    Guard(
        [&]
        {
            TrackEvent(Format("click_hint ({0})", HintTypeConverter::MapToOldName(hintType)), "level", levelId);
            TrackCoinResourceSink(hintCost, "use_hint", Format(AnalyticConsts::LevelFormat, levelId));
        });
}

void AppAnalytics::TrackClickHint(GameType gameType, HintType hintType, bool isCumulative)
{
    Guard(
        [&]
        {
            const AnalyticsMap hint{
                {HintTypeConverter::MapToOldName(hintType), isCumulative ? "cumulative" : "standart"}};
            TrackEvent(GetCumulativeSource(gameType), {{"hint_type", hint}});
        });
}

void AppAnalytics::TrackTotalHintUsePropertyCounter(HintType hintType)
{
    if (hintType == HintType::ByRewardVideo)
        return;
    Guard([&] { TrackPropertyCounter(Format("total_{0}_use", HintTypeConverter::MapToLowerCase(hintType))); });
}

void AppAnalytics::TrackHintCursorMechanicTimeAppear()
{
    TrackEvent("pointer_time_appearance");
    TrackPropertyCounter("pointer_input_appearance");
}

void AppAnalytics::TrackHintCursorMechanicInputAppear()
{
    TrackEvent("pointer_input_appearance");
    TrackPropertyCounter("pointer_input_appearance");
}

void AppAnalytics::TrackEventHintClickRVCell(
    int fullLevelId, const std::string& locale, int unguessedWordsCount, int coinsCount)
{
    TrackEvent(
        "hint_click_rv_cell", {{"user_level", fullLevelId},
                               {"language", locale},
                               {"words_left", unguessedWordsCount},
                               {"coins_balance", coinsCount}});
}

void AppAnalytics::TrackEventHintUseRVCell(
    int fullLevelId, const std::string& locale, int unguessedWordsCount, const std::vector<std::string>& words)
{
    TrackEvent(
        "hint_use_rv_cell", {{"user_level", fullLevelId},
                             {"language", locale},
                             {"words_left", unguessedWordsCount},
                             {"words", Join(words, ":")}});
}

void AppAnalytics::TrackBonusWordsCollectEvent(GameType gameType)
{
    Guard([&] { TrackEvent(GetWordCollectSource(gameType)); });
}

void AppAnalytics::TrackClickBonusWordsGameScreenEvent(bool isComplete)
{
    TrackEvent("click_bonus_words_game_screen", {{"complete", isComplete}});
}

void AppAnalytics::TrackDictionaryClick(GameType gameType)
{
    Guard([&] { TrackEvent(GetDictionaryClickSource(gameType), "source", "GameScreen"); });
}

void AppAnalytics::TrackWordDescriptionClick(const std::string& source, const std::string& word)
{
    Guard([&] { TrackEvent("word_description", {{source, AnalyticsMap{{Locale(), word}}}}); });
}

void AppAnalytics::TrackWordsMeaningDialogState(WordsMeaningDialogState state)
{
    Guard([&] { TrackEvent("words_meaning_dialog_state", "state", GetWordsMeaningDialogStateValue(state)); });
}

void AppAnalytics::TrackFactRating(const MainLevelFactViewInfo& info, bool like)
{
    const AnalyticsMap level{{Format(AnalyticConsts::LevelFormat, info.LevelId), like ? "like" : "dislike"}};
    const AnalyticsMap pack{{Format(AnalyticConsts::PackFormat, info.PackId), level}};
    Guard([&] { TrackEvent("fact_rating", {{Locale(), pack}}); });
}
