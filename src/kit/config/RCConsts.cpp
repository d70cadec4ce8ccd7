#include "kit/config/RCConsts.h"

#include "base/errors/Errors.h"
#include "base/json/Json.h"
#include "base/text/Format.h"
#include "kit/application/Consts.h"

namespace
{
// A number written with a decimal point becomes a double, even 1.0. All other numbers are integers.
RemoteValue ToRemoteValue(const Json& value)
{
    if (value.IsBool())
        return value.AsBool();
    if (value.IsText())
        return value.AsText();
    if (value.NumberText().find('.') != std::string::npos)
        return value.AsDouble();
    return value.AsInt64();
}

struct Dictionary
{
    const char* Language;
    const char* Path;
};

// For each language, the path of a word's page in an online dictionary; {0} stands for the word.
constexpr Dictionary Dictionaries[] = {
    {"ru", "/wiki/{0}#Значение"}, {"en", "/words/{0}"},        {"de", "/suchen/dudenonline/{0}"},
    {"fr", "/wiki/{0}"},          {"it", "/wiki/{0}"},         {"es", "/wiki/{0}"},
    {"pt", "/wiki/{0}"},          {"uk", "/wiki/{0}#Значення"}};

struct Script
{
    const char* Key;
    std::string_view Resource;
};

constexpr Script Scripts[] = {
    {"select_main_level_lua_script", Consts::MainResourcesSelectScriptPath},
    {"select_daily_level_lua_script", Consts::DailyResourcesSelectScriptPath},
    {"select_crossword_level_lua_script", Consts::CrosswordResourcesSelectScriptPath},
    {"post_process_main_level_lua_script", Consts::MainResourcesPostProcessScriptPath},
    {"post_process_daily_level_lua_script", Consts::DailyResourcesPostProcessScriptPath},
    {"post_process_crossword_level_lua_script", Consts::CrosswordResourcesPostProcessScriptPath},
    {"select_notification_lua_script", Consts::NotificationResourcesScriptPath}};

constexpr std::string_view Platform = "Android";
}

RCConsts::RCConsts(const TextResources& texts, const ServerHosts& hosts) : _texts(texts)
{
    for (const char* file : {"Configs/SingleValues", "Configs/UnreadValues"})
    {
        const Json values = Json::Parse(texts.LoadText(file));
        for (const auto& [key, value] : values.Members())
            AddToDefaultJsons(key, ToRemoteValue(value));
    }

    Json meanings = Json::Object();
    meanings.Set("url_to_server", ServerHosts::Address(hosts.WordMeanings, "/meaning_words/{lang}/{word}.json"));
    AddToDefaultJsons("meaning_words", meanings.Write());
    for (const auto& [language, path] : Dictionaries)
    {
        const auto host = hosts.Dictionaries.find(language);
        const bool hasHost = host != hosts.Dictionaries.end();
        AddToDefaultJsons(
            std::string("word_description_url_") + language,
            hasHost ? ServerHosts::Address(host->second, path) : std::string());
    }
    for (const auto& [key, resource] : Scripts)
        AddToDefaultJsons(key, std::string(texts.LoadText(resource)));
}

void RCConsts::AddToDefaultJsons(const std::string& key, RemoteValue value)
{
    if (!_defaults.emplace(key, std::move(value)).second)
        throw ArgumentError("two built-in values of " + key);
}

const RemoteValue& RCConsts::GetDefaultJson(const std::string& key) const
{
    if (const RemoteValue* value = TryGetDefaultJson(key))
        return *value;
    throw MissingKey("no built-in value of " + key);
}

const RemoteValue* RCConsts::TryGetDefaultJson(const std::string& key) const
{
    const auto found = _defaults.find(key);
    return found == _defaults.end() ? nullptr : &found->second;
}

void RCConsts::LoadAssetConfigs()
{
    std::vector<std::string> addresses;
    for (const std::string& key : BuildConfigsList())
        addresses.push_back(Format("Configs/{0}", key));
    Load(addresses);
}

void RCConsts::LoadAssetPlatformConfigs()
{
    std::vector<std::string> addresses;
    for (const std::string& key : BuildPlatformConfigsList())
        addresses.push_back(Format("Configs/{0}/{1}", Platform, key));
    Load(addresses);
}

void RCConsts::Load(const std::vector<std::string>& addresses)
{
    _texts.LoadByAddresses(
        addresses, [&](const std::string& name, std::string_view text) { AddToDefaultJsons(name, std::string(text)); });
}

const std::vector<std::string>& RCConsts::BuildConfigsList()
{
    static const std::vector<std::string> keys{
        "word_wheel_config",
        "unlock_game_elements_config",
        "event_mechanics_config",
        "aq_config",
        "ruvuvovod_config",
        "ruvuvovod_daily_level_config",
        "ruvuvovod_collections_config",
        "store_bundle_config",
        "store_view_config",
        "store_gifts_config",
        "level_completion_reward_config",
        "hint_cursor_mechanic_config",
        "calendar_reward_config",
        "reward_road_config",
        "star_day_hint_config",
        "bonus_words_config",
        "roulette_config",
        "analytic_events_config",
        "reward_chest_mechanic_config",
        "rating_combo",
        "quests",
        "main_menu_dialogs",
        "promotion_list_config",
        "promotion_placements_config",
        "dialogs_placements_config",
        "local_notifications_config",
        "event_machine_config",
        "hint_usages_config",
        "hint_rewarded_button_config",
        "depth_secrets_config",
        "soft_launch_config",
        "advertising_config",
        "advertising_init_timeout",
        "profile_config",
        "teams_config",
        "event_schedule_config",
        "fake_contest_config",
        "custom_event_config",
        "custom_event_view_config",
        "no_money_hint_behaviour_config",
        "rv_cell_hint_config",
        "knowledge_event_config",
        "rate_us_native_dialog_config",
        "levels_update_common_config",
        "levels_update_crossword_config",
        "no_internet_dialog_config",
        "af_media_source_config",
        "piggy_bank_config",
        "event_spoilers_config",
        "revenue_levels_intervals",
        "kvh_ad_blocker_settings",
        "shop_activities_block_config",
        "tournament_prize_config",
        "lbs_config",
        "skill_segmentation_config",
        "resource_balance_system_config",
        "pre_att_dialog_config"};
    return keys;
}

const std::vector<std::string>& RCConsts::BuildPlatformConfigsList()
{
    static const std::vector<std::string> keys{"ad_mediation_config", "amazon_settings", "iap_main_config"};
    return keys;
}
