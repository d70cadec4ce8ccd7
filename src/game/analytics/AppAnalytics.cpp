#include "game/analytics/AppAnalytics.h"

#include "game/analytics/GameInputData.h"
#include "game/consent/TypeConsentStatus.h"
#include "game/play/GameType.h"
#include "game/play/judging/SelectWordResult.h"
#include "game/screens/navigation/NavBarMenuElementType.h"
#include "game/screens/RouterElementType.h"

void AppAnalytics::TrackNewInstallEvent()
{
    AddEvent("new_install");
}

void AppAnalytics::TrackInstallDate(const std::string& installDate)
{
    SetProperty("install_date", installDate);
}

void AppAnalytics::TrackMigrateVersionEvent(int from, int to)
{
    AddEvent("migrate_version", {{"migrate_from_to", "from_" + std::to_string(from) + "_to_" + std::to_string(to)}});
}

Task<> AppAnalytics::TrackDeviceInfoEvent()
{
    AddEvent("device_info");
    return Task<>::From();
}

void AppAnalytics::TrackPlayerLocalTime()
{
    AddEvent("local_time");
}

void AppAnalytics::TrackAppPause(bool isPaused)
{
    AddEvent(isPaused ? "app_pause" : "app_resume");
}

void AppAnalytics::TrackNoGoogleServices(bool isMissing)
{
    SetProperty("no_google_services", isMissing);
}

void AppAnalytics::TrackGDPRConsentProperty(TypeConsentStatus status)
{
    SetProperty("gdpr_consent", EnumName(status));
}

void AppAnalytics::TrackPreATTDialogOpen()
{
    AddEvent("preATT_dialog_open");
}

void AppAnalytics::TrackPreATTDialogClose()
{
    AddEvent("preATT_dialog_close");
}

void AppAnalytics::TrackExceptionEvent(const std::string& exceptionType, const std::string& exception)
{
    AddEvent("app_exception", {{exceptionType, exception}});
}

void AppAnalytics::TrackCoinsCountEvent(int count)
{
    AddEvent("coins_count", {{"count", count}});
}

void AppAnalytics::TrackCoinsCountPerDayEvent(int day, int count)
{
    AddEvent("coins_count_per_day", {{"day", day}, {"count", count}});
}

void AppAnalytics::TrackCoinsChangeEvent(int delta, int count, const Json& parameters)
{
    AddEvent("coins_change", {{"delta", delta}, {"source", parameters.At("source")}});
    SetProperty("user_coins_count", count);
}

void AppAnalytics::TrackNoAdsEnabledProperty(bool isEnabled)
{
    SetProperty("no_ads_enabled", isEnabled);
}

void AppAnalytics::TrackChangeScreen(RouterElementType type)
{
    if (type == RouterElementType::MainMenu)
        AddEvent("main_menu_screen");
    else if (type == RouterElementType::GameLevel)
        AddEvent("game_screen");
}

void AppAnalytics::TrackDialogOpenEvent(const std::string& name)
{
    AddEvent("dialog_open", {{"name", name}});
}

void AppAnalytics::TrackTabBarClickEvent(NavBarMenuElementType tab)
{
    AddEvent("tab_bar_click", {{"frame", EnumName(tab)}});
}

void AppAnalytics::TrackTabBarSwipeEvent(NavBarMenuElementType tab)
{
    AddEvent("tab_bar_swipe", {{"frame", EnumName(tab)}});
}

void AppAnalytics::TrackFrameActivateLockedEvent(NavBarMenuElementType tab)
{
    AddEvent("frame_activate_locked", {{"frame", EnumName(tab)}});
}

void AppAnalytics::TrackMainScreenBackClickEvent(const std::string& source)
{
    AddEvent("main_screen_back_click", {{"source", source}});
}

void AppAnalytics::TrackSoundEnableChange(bool isEnabled)
{
    AddEvent("sound_enable", {{"isEnable", isEnabled ? "True" : "False"}});
}

void AppAnalytics::TrackMusicEnableChange(bool isEnabled)
{
    AddEvent("music_enable", {{"isEnable", isEnabled ? "True" : "False"}});
}

void AppAnalytics::TrackLanguageChange(const std::string& previousLocale, const std::string& newLocale)
{
    AddEvent("settings_change_language", {{"language", previousLocale + "-" + newLocale}});
}

void AppAnalytics::TrackTournamentNotificationOpenEvent(const std::string& value)
{
    AddEvent("tournament_notification_open", {{"value", value}});
}

void AppAnalytics::TrackAquariumsInfoEvent()
{
    AddEvent("aquarium_info");
}

void AppAnalytics::TrackAdMediationConfigStateEvent(bool isSuccess, const std::string& version)
{
    AddEvent("ad_mediation_config_state", {{"success", isSuccess}, {"version", version}});
}

void AppAnalytics::TrackPromotionConfigDefault(const std::string& version, const std::string&)
{
    AddEvent("_rc_promo_cfg_default", {{"version", version}});
}

void AppAnalytics::TrackPromotionConfigReceiveVersion(const std::string& version, const std::string&)
{
    AddEvent("_rc_promo_cfg_version_receive", {{"version", version}});
}

void AppAnalytics::TrackPromotionConfigVersionChange(const std::string& version, const std::string&)
{
    AddEvent("_rc_promo_cfg_version_change", {{"version", version}});
}

void AppAnalytics::TrackRemoteConfigFetched(const std::string& status, const std::string& reason)
{
    if (status == "Success")
        AddEvent("_rc_fetched", {{"status", status}});
    else
        AddEvent("_rc_fetched", {{"status", status}, {"reason", reason}});
}

void AppAnalytics::TrackRemoteConfigsApplyEvent(Json parameters, std::optional<int> loadTime)
{
    if (loadTime)
        parameters.Set("load_time", *loadTime);
    AddEventWith("remote_configs_apply", std::move(parameters));
}

void AppAnalytics::TrackSyncFirebaseEvent(bool isSuccess, const std::vector<std::string>& keys)
{
    if (!isSuccess)
        return AddEvent("sync_firebase", {{"state", "failed"}});
    std::string list;
    for (const std::string& key : keys)
        list += (list.empty() ? "" : ", ") + key;
    AddEvent("sync_firebase", {{"state", "success"}, {"parameters", list}});
}

void AppAnalytics::TrackSLConfigArrivalDebugEvent()
{
    AddEvent("sl_config_arrival_debug");
}

void AppAnalytics::TrackEarlyExpAssigned(
    const std::string& expId, const std::string& keyword, const std::string& variant)
{
    AddEvent("early_exp_assigned", {{"exp_id", expId}, {"keyword", keyword}, {"variant", variant}});
}

void AppAnalytics::TrackEarlyExpConfigUnavailable()
{
    AddEvent("early_exp_config_unavailable");
}

void AppAnalytics::TrackEarlyExpSkipped(const std::string& reason)
{
    AddEvent("early_exp_skipped", {{"reason", reason}});
}

void AppAnalytics::TrackEarlyExpSkipped(const std::string& reason, const std::string& expId)
{
    AddEvent("early_exp_skipped", {{"reason", reason}, {"exp_id", expId}});
}

void AppAnalytics::TrackEarlyExpTimeoutSkip()
{
    AddEvent("early_exp_timeout_skip");
}

void AppAnalytics::TrackEarlyTestProperty(const std::string& keyword, const std::string& value)
{
    SetProperty(keyword, value);
}

void AppAnalytics::TrackProgressionStart(int packId, int levelId)
{
    AddEvent("progressionStart", {{"packId", packId}, {"levelId", levelId}});
}

void AppAnalytics::TrackProgressionComplete(
    int packId, int levelId, int fullLevelId, int unlockedLevelId, int playingLevelTime, int)
{
    AddEvent("progressionComplete", {{"packId", packId}, {"levelId", levelId}});
    AddEvent("complete_level", {{"level", fullLevelId}, {"playing_time", playingLevelTime}});
    SetProperty("unlocked_level", unlockedLevelId);
}

void AppAnalytics::TrackPackComplete(int packId, int totalPlayingTime)
{
    AddEvent("pack_complete_" + std::to_string(packId), {{"total_time_sec", totalPlayingTime}});
}

void AppAnalytics::TrackLevelsCountPerDayEvent(int day, int level)
{
    AddEvent("levels_count_per_day", {{"day", day}, {"level", level}});
}

void AppAnalytics::TrackLevelInfoLevelState(const std::string& locale, const LevelInfo&, LevelStateType state)
{
    AddEvent("level_info", {{locale, AnalyticsParameters({{"state", EnumName(state)}})}});
}

void AppAnalytics::TrackLevelBalanceSystemDisabledEvent(const std::string& locale, int level)
{
    AddEvent("lbs_disabled", {{"segment", "none"}, {"level", level}, {"locale", locale}});
}

void AppAnalytics::TrackRuvuvovodLevel(const std::string& levelId)
{
    AddEvent("ruvuvovod_level", {{"level_id", levelId}});
}

void AppAnalytics::TrackFinalScreenEvent()
{
    AddEvent("final_screen");
}

void AppAnalytics::TrackRatingProperty(int value)
{
    SetProperty("rating_collect", value);
}

void AppAnalytics::TrackSelectWord(
    int levelId, int secondsAfterLastFinding, SelectWordResult type, const std::string& word, GameType gameType,
    bool isFoundAfterHint, int openLetters)
{
    Json parameters = AnalyticsParameters(
        {{"level_id", levelId}, {"type", EnumName(type)}, {"words", word}, {"mechanics", EnumName(gameType)}});
    if (type == SelectWordResult::Found)
    {
        parameters.Set("seconds_after_last_finding", secondsAfterLastFinding);
        parameters.Set("found_after_any_hint", isFoundAfterHint);
        parameters.Set("open_letters", openLetters > 0);
    }
    AddEventWith("select_word", std::move(parameters));
}

void AppAnalytics::TrackGameInput(const GameInputData& data)
{
    AddEvent(
        "complete_level_input_info",
        {{"pattern_size", data.PatternSize},
         {"inpunt_area_tap", AnalyticsParameters(
                                 {{"correct", data.CorrectAreaTapCount},
                                  {"missclick_deadzone", data.DeadZoneAreaTapCount},
                                  {"missclick_other", data.MissClickOtherAreaTapCount}})},
         {"swipe_letter_cancel", data.SwipeLetterCancelCount},
         {"correct_select_words",
          AnalyticsParameters({{"correct_word", data.CorrectWordsCount}, {"bonus_word", data.BonusWordsCount}})},
         {"wrong_select_words",
          AnalyticsParameters({{"low_letter_count", data.LowLetterWordsCount}, {"wrong_word", data.WrongWordsCount}})},
         {"incorrect_letter_select", data.IncorrectLetterSelectCount},
         {"correct_select_streak", data.CorrectSelectStreak}});
}

void AppAnalytics::TrackHintShuffleUse(int levelId)
{
    AddEvent("hint_shuffle_use", {{"level", levelId}});
}

void AppAnalytics::TrackBonusWordsCollectEvent(GameType gameType)
{
    AddEvent(gameType == GameType::Crossword ? "crossword_bonus_words_collect" : "bonus_words_collect");
}

void AppAnalytics::TrackClickBonusWordsGameScreenEvent(bool isComplete)
{
    AddEvent("click_bonus_words_game_screen", {{"complete", isComplete}});
}

void AppAnalytics::TrackClickBonusWordsTakeEvent()
{
    AddEvent("click_bonus_words_take");
}

void AppAnalytics::TrackDictionaryClick(GameType gameType)
{
    if (gameType == GameType::None)
        throw ArgumentError("Can't track dictionary click when GameType == None");
    AddEvent(
        gameType == GameType::Crossword ? "crossword_dictionary_click" : "dictionary_click",
        {{"source", "GameScreen"}});
}

void AppAnalytics::TrackLevelInfoOpenDictionary(LevelType levelType, const std::string& locale, int levelId)
{
    const Json level = AnalyticsParameters({{"level_" + std::to_string(levelId), "open_dictionary"}});
    AddEvent(levelType == LevelType::DailyLevel ? "daily_level_info" : "level_info", {{locale, level}});
}

void AppAnalytics::TrackWordDescriptionClick(const std::string& source, const std::string& word)
{
    AddEvent("word_description", {{source, word}});
}

void AppAnalytics::TrackWordsMeaningDialogState(WordsMeaningDialogState state)
{
    static constexpr const char* Names[] = {"word_definition", "no_connection", "error", "no_definition"};
    AddEvent("words_meaning_dialog_state", {{"state", Names[int(state)]}});
}

void AppAnalytics::TrackFactOpenEvent()
{
    AddEvent("fact_open");
}

void AppAnalytics::TrackFactRating(const MainLevelFactViewInfo&, bool isLiked)
{
    AddEvent("fact_rating", {{"rating", isLiked ? "like" : "dislike"}});
}
