#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "base/text/Letters.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "game/analytics/aggregators/AnalyticsCall.h"
#include "game/analytics/AnalyticConsts.h"
#include "game/analytics/GameInputData.h"
#include "game/analytics/LevelStateType.h"
#include "game/analytics/providers/AppsFlyerAnalyticsProvider.h"
#include "game/analytics/skill/SegmentationPlayerSettings.h"
#include "game/hints/HintTypeConverter.h"
#include "game/levels/DailyLevelInfo.h"
#include "game/levels/GameType.h"
#include "game/play/judging/SelectWordResult.h"
#include "kit/application/FirebaseProvider.h"

namespace
{
const char* SelectWordResultName(SelectWordResult result)
{
    static const std::map<SelectWordResult, const char*> names{
        {SelectWordResult::None, "none"},
        {SelectWordResult::Found, "correct"},
        {SelectWordResult::NotFound, "wrong"},
        {SelectWordResult::AlreadyFound, "already_found"},
        {SelectWordResult::ExtraWord, "extra_word"}};
    return names.at(result);
}

const char* GameTypeName(GameType type)
{
    static const std::map<GameType, const char*> names{
        {GameType::Base, "base"},
        {GameType::Ruvuvovod, "daily_level"},
        {GameType::Crossword, "crossword"},
        {GameType::None, "none"}};
    return names.at(type);
}

const char* LevelInfoEventName(LevelType type)
{
    return type == LevelType::DailyLevel ? "daily_level_info" : "level_info";
}

AnalyticsMap LevelInfoDictionary(const std::string& locale, int levelId, AnalyticsValue value)
{
    return {{locale, AnalyticsMap{{Format(AnalyticConsts::LevelFormat, levelId), std::move(value)}}}};
}

// Describes how the level script has changed the words of the level.
AnalyticsMap GetLevelBalanceSystemParameter(const LevelInfo& level, SkillSegmentType segment)
{
    const ExtraLevelData& data = level.ExtraData();
    if (!data.IsPostProcessEnabled)
        return {{"is_modifiable", false}};
    const int wordsCount = int(level.Words.size());
    return {
        {"is_modifiable", true},
        {"modified", wordsCount != data.OriginalWordsCount},
        {"added_word", Join(data.AddedWords, ";")},
        {"removed_word", Join(data.RemovedWords, ";")},
        {"base_word_count", data.OriginalWordsCount},
        {"active_word_count", wordsCount},
        {"skill_segment", segment}};
}
}

void AppAnalytics::TrackProgressionStart(int packId, int levelId)
{
    Send(AnalyticsCall::ProgressionStart(packId, levelId));
    if (packId == 0 && levelId == 0)
        TrackProperty("unlocked_level", 0);
}

void AppAnalytics::TrackProgressionComplete(
    int packId, int levelId, int fullLevelId, int unlockedLevelId, int playingLevelTime, int totalPlayingTime)
{
    Guard(
        [&]
        {
            if (!Services().Get<FirebaseProvider>().IsDependenciesAvailable())
                return;
            Send(AnalyticsCall::ProgressionComplete(packId, levelId));
            TrackEvent(
                "complete_level", {{"level", fullLevelId}, {"locale", Locale()}, {"playing_time", playingLevelTime}});
            SendTo(
                TypeIdOf<AppsFlyerAnalyticsProvider>(),
                AnalyticsCall::Event(Format("complete_level_{0}", fullLevelId), "total_time_sec", totalPlayingTime));
            TrackProperty("unlocked_level", unlockedLevelId);
            TrackLevelCompletedEvent(fullLevelId);
        });
}

void AppAnalytics::TrackLevelCompletedEvent(int level)
{
    TrackEventTargeted("level_completed", {{"value", level}}, {TypeIdOf<AppsFlyerAnalyticsProvider>()});
}

void AppAnalytics::TrackPackComplete(int packId, int totalPlayingTime)
{
    TrackEvent(Format("pack_complete_{0}", packId), "total_time_sec", totalPlayingTime);
}

void AppAnalytics::TrackComboCompleteEvent(int) {}

void AppAnalytics::TrackSelectWord(
    int levelId, int secondsAfterLastFinding, SelectWordResult type, const std::string& words, GameType gameType,
    bool foundAfterAnyHint, int openLetters)
{
    Guard(
        [&]
        {
            AnalyticsMap parameters{
                {"language", Locale()},
                {"level_id", levelId},
                {"type", SelectWordResultName(type)},
                {"words", words},
                {"mechanics", GameTypeName(gameType)}};
            if (type == SelectWordResult::Found)
            {
                parameters.Set("seconds_after_last_finding", secondsAfterLastFinding);
                parameters.Set("found_after_any_hint", foundAfterAnyHint);
                parameters.Set("open_letters", openLetters > 0);
            }
            TrackEvent("select_word", std::move(parameters));
        });
}

void AppAnalytics::TrackGameInput(const GameInputData& data)
{
    Guard(
        [&]
        {
            const AnalyticsMap taps{
                {"correct", data.CorrectAreaTapCount},
                {"missclick_deadzone", data.DeadZoneAreaTapCount},
                {"missclick_other", data.MissClickOtherAreaTapCount}};
            const AnalyticsMap correctWords{
                {"correct_word", data.CorrectWordsCount}, {"bonus_word", data.BonusWordsCount}};
            const AnalyticsMap wrongWords{
                {"low_letter_count", data.LowLetterWordsCount}, {"wrong_word", data.WrongWordsCount}};
            const AnalyticsMap swipeTimes{
                {"correct_swipe", FixedText(data.CorrectSwipeAverageTime, 3)},
                {"wrong_swipe", FixedText(data.WrongSwipeAverageTime, 3)}};
            TrackEvent(
                "complete_level_input_info", {{"pattern_size", data.PatternSize},
                                              {"inpunt_area_tap", taps},
                                              {"swipe_letter_cancel", data.SwipeLetterCancelCount},
                                              {"correct_select_words", correctWords},
                                              {"wrong_select_words", wrongWords},
                                              {"incorrect_letter_select", data.IncorrectLetterSelectCount},
                                              {"correct_select_streak", data.CorrectSelectStreak},
                                              {"correct_choice_factor", FixedText(data.CorrectChoiceFactor, 3)},
                                              {"select_word_timespent", FixedText(data.SelectWordAverageTime, 3)},
                                              {"swipe_timespent", swipeTimes}});
        });
}

void AppAnalytics::TrackLevelInfoLevelState(const std::string& locale, const LevelInfo& level, LevelStateType state)
{
    Guard(
        [&]
        {
            const LevelType type =
                dynamic_cast<const DailyLevelInfo*>(&level) ? LevelType::DailyLevel : LevelType::Simple;
            const SkillSegmentType segment = Services().Get<SegmentationPlayerSettings>().GetSegment(locale);
            const AnalyticsMap value{
                {"state", ToLower(EnumName(state))},
                {"level_balance_system", GetLevelBalanceSystemParameter(level, segment)}};
            TrackEvent(LevelInfoEventName(type), LevelInfoDictionary(locale, level.TotalLevelId, value));
        });
}

void AppAnalytics::TrackLevelInfoUseHint(LevelType levelType, const std::string& locale, int levelId, HintType hintType)
{
    Guard(
        [&]
        {
            const AnalyticsMap value{{"use_hint", HintTypeConverter::MapToLowerCase(hintType)}};
            TrackEvent(LevelInfoEventName(levelType), LevelInfoDictionary(locale, levelId, value));
        });
}

void AppAnalytics::TrackLevelInfoUseRewardedHint(LevelType levelType, const std::string& locale, int levelId)
{
    TrackEvent(LevelInfoEventName(levelType), LevelInfoDictionary(locale, levelId, "use_rewarded_hint"));
}

void AppAnalytics::TrackLevelInfoOpenDictionary(LevelType levelType, const std::string& locale, int levelId)
{
    TrackEvent(LevelInfoEventName(levelType), LevelInfoDictionary(locale, levelId, "open_dictionary"));
}

void AppAnalytics::TrackLevelInfoUseSlotMachine(LevelType levelType, const std::string& locale, int levelId)
{
    TrackEvent(LevelInfoEventName(levelType), LevelInfoDictionary(locale, levelId, "use_daily_bonus"));
}
