#pragma once

#include "kit/config/RCConsts.h"

class CloudRemoteConfiguration;

// Single settings with their current values from the cloud. If the cloud has none, or one that cannot be used, the
// built-in value applies. The device keeps the cloud's values for the next start, as it does with documents.
class RemoteValues : public Object
{
public:
    float GetFloatValue(const std::string& key) const;
    int GetIntValue(const std::string& key) const;
    bool GetBooleanValue(const std::string& key) const;
    std::string GetStringValue(const std::string& key) const;
    // The current value in the cloud. Throws if the game cannot use it.
    RemoteValue ReadFromCloud(const std::string& key) const;

    int EconomyCoinsPerHint() const { return GetIntValue("economy_coins_per_hint"); }
    int EconomyCoinsPerRandomHint() const { return GetIntValue("economy_coins_per_random_hint"); }
    int EconomyCoinsPerOpenCharHint() const { return GetIntValue("economy_coins_per_open_char_hint"); }
    int EconomyInitCoinsAmount() const { return GetIntValue("economy_init_coins_amount"); }
    int EconomyCoinsPerRewardedVideo() const { return GetIntValue("economy_coins_per_rewarded_video"); }
    std::string KVHKeywords() const { return GetStringValue("kvh_keywords"); }
    std::string KVHKeywords2() const { return GetStringValue("kvh_keywords_2"); }
    std::string KVHKeywords3() const { return GetStringValue("kvh_keywords_3"); }
    int RateAppShowLaterHours() const { return GetIntValue("rate_app_show_later_hours"); }
    int RateAppShowAfterCancelHours() const { return GetIntValue("rate_app_show_after_cancel_hours"); }
    int RewardedHintCountOnLevel() const { return GetIntValue("rewarded_hint_count_on_level"); }
    bool FactsEnable() const { return GetBooleanValue("facts_enable"); }
    bool CrosswordFactsEnable() const { return GetBooleanValue("crossword_facts_enable"); }
    bool SortWordsAlphabetically() const { return GetBooleanValue("sort_words_alphabetically"); }
    bool RewardedStoreAvailable() const { return GetBooleanValue("rewarded_store_available"); }
    bool RewardedHintAvailable() const { return GetBooleanValue("rewarded_hint_available"); }
    bool StoreShowMinimized() const { return GetBooleanValue("store_show_minimized"); }
    int ShowLastFoundWordCount() const { return GetIntValue("show_last_found_word_count"); }
    int WelcomeGiftCoins() const { return GetIntValue("welcome_gift_coins"); }
    bool GameScreenQuestButtonAlwaysShow() const { return GetBooleanValue("game_screen_quest_button_always_show"); }
    bool IsShowCalendarOnFirstMainMenuShow() const { return GetBooleanValue("show_calendar_on_first_main_menu_show"); }
    bool IsRaitingParticipant() const { return GetBooleanValue("is_raiting_participant"); }
    bool IsShowInterstitialInDepthSecrets() const { return GetBooleanValue("show_interstitial_in_secrets_depths"); }
    int UMPConsentCooldownDays() const { return GetIntValue("ump_consent_cooldown_days"); }
    bool RateUsDialogShownNative() const { return GetBooleanValue("rate_us_dialog_shown_native"); }
    std::string TournamentRootNodeName() const { return GetStringValue("tournament_root_node_name"); }
    bool ShuffleAutoShown() const { return GetBooleanValue("shuffle_autoshown"); }
    int FirstLevelAutoStart() const { return GetIntValue("first_levels_auto_start"); }
    bool AppExitButtonEnabled() const { return GetBooleanValue("app_exit_button_enabled"); }

    // No feature reads these, so their values in UnreadValues.json and in the cloud have no effect.
    float EconomyStoreCoinsFactor() const { return GetFloatValue("economy_store_coins_factor"); }
    int EconomyAquariumCoinsPerShellBonus() const { return GetIntValue("economy_aquarium_coins_per_shell_bonus"); }
    bool SkipSelectPackScreen() const { return GetBooleanValue("skip_select_pack_screen"); }
    bool RewardedHintShowRandom() const { return GetBooleanValue("rewarded_hint_show_random"); }
    bool BuySpinsButtonAlternative() const { return GetBooleanValue("buy_spins_button_alternative"); }
    int NumberOfRandomHint() const { return GetIntValue("number_of_random_hint"); }
    int NumberOfRandomHintFirstLetters() const { return GetIntValue("number_of_random_hint_first_letters"); }
    int NumberOfRandomHintRandomLetters() const { return GetIntValue("number_of_random_hint_random_letters"); }
    int NumberOfRandomHintFishLetters() const { return GetIntValue("number_of_random_hint_fish_letters"); }

    // The address of a word's page in an online dictionary of that language; {0} stands for the word.
    std::string WordDescriptionUrl(const std::string& locale) const
    {
        return GetStringValue("word_description_url_" + locale);
    }
    // The only setting without a built-in value: empty until the cloud provides one.
    std::string DdeveloperFirebaseIdList() const;
    // The address of a word's meaning, with {lang} and {word} as placeholders; empty without a server for meanings.
    std::string MeaningWordsServerUrl() const;

    std::string SelectMainLevelLuaScript() const { return GetStringValue("select_main_level_lua_script"); }
    std::string SelectDailyLevelLuaScript() const { return GetStringValue("select_daily_level_lua_script"); }
    std::string SelectCrosswordLevelLuaScript() const { return GetStringValue("select_crossword_level_lua_script"); }
    std::string PostProcessMainLevelLuaScript() const { return GetStringValue("post_process_main_level_lua_script"); }
    std::string PostProcessDailyLevelLuaScript() const { return GetStringValue("post_process_daily_level_lua_script"); }
    std::string PostProcessCrosswordLevelLuaScript() const
    {
        return GetStringValue("post_process_crossword_level_lua_script");
    }
    std::string SelectNotificationLuaScript() const { return GetStringValue("select_notification_lua_script"); }

protected:
    RemoteValues(RCConsts& consts, CloudRemoteConfiguration& cloud) : _consts(consts), _cloud(cloud) {}

    // Restore the values that the last run kept, and write those that the next run will need.
    void RestoreValues(const std::string& kept);
    std::string SerializeValues() const;
    // Takes over the current value of the cloud, or the built-in one if that cannot be used.
    void RefreshValue(const std::string& key);

    RCConsts& _consts;
    CloudRemoteConfiguration& _cloud;

private:
    template <class T>
    const T& Read(const std::string& key) const;

    // Only values that differ from the built-in ones.
    std::map<std::string, RemoteValue> _values;
};
