#pragma once

#include <string_view>

// Numbers and names that several rooms share.
namespace Consts
{
constexpr int SystemTargetFrameRate = 60;
constexpr int RateAppDialogMinPassedLevelsCount = 10;
// More tries of the same wrong word in a row bring the notice that there is no such word.
constexpr int MaxTryWrongWordCount = 1;
constexpr int MinExtraWordLength = 3;
constexpr int AmountOfOneCoin = 3;
constexpr int MaxBotsCount = 10;
constexpr int ProgressArcMaxFriendsCount = 30;
constexpr int InstantSaleDelayHours = 24;
constexpr int FirstSaleDelayHours = 24;
constexpr int SaleDelayHours = 24;
constexpr std::string_view LevelInfoSerializationVersion = "v4";
constexpr std::string_view GameId = "7c1f3e52-9a4d-4b86-8d20-5e6b1a90c4f7";

constexpr std::string_view MainResourcesSelectScriptPath = "Lua/LevelSelect/main_select_script.lua";
constexpr std::string_view DailyResourcesSelectScriptPath = "Lua/LevelSelect/daily_select_script.lua";
constexpr std::string_view CrosswordResourcesSelectScriptPath = "Lua/LevelSelect/crossword_select_script.lua";
constexpr std::string_view MainResourcesPostProcessScriptPath = "Lua/LevelSelect/main_post_process_script.lua";
constexpr std::string_view DailyResourcesPostProcessScriptPath = "Lua/LevelSelect/daily_post_process_script.lua";
constexpr std::string_view CrosswordResourcesPostProcessScriptPath =
    "Lua/LevelSelect/crossword_post_process_script.lua";
constexpr std::string_view NotificationResourcesScriptPath = "Lua/NotificationSelect/notification_select_script.lua";

// The first value of a log message names its area.
constexpr std::string_view DebugTag = "[Debug]";
constexpr std::string_view AppBootstrapTag = "[AppBootstrap]";
constexpr std::string_view LoadTestTag = "[LoadTag]";
constexpr std::string_view RCTag = "[RemoteConfigService]";
constexpr std::string_view GDPRTag = "[GDPR]";
constexpr std::string_view ATTTag = "[ATT]";
constexpr std::string_view IAPTag = "[IAP]";
constexpr std::string_view AdsTag = "[Ads]";
constexpr std::string_view AppsFlyerTag = "[AppsFlyer]";
constexpr std::string_view SyncTag = "[SYNC]";
constexpr std::string_view JsonConfigTag = "[JsonConfig]";
constexpr std::string_view NotificationsTag = "[Notifications]";
constexpr std::string_view ResourceBalanceTag = "[ResourceBalance]";
constexpr std::string_view LuaTag = "[Lua]";
constexpr std::string_view InputControllerTag = "[InputController]";
constexpr std::string_view AppsFlyerConversionTag = "[AppsFlyerConversion]";
constexpr std::string_view DebugAnalyticsTag = "[DebugAnalytics]";
constexpr std::string_view PromotionsTag = "[Promotions]";
constexpr std::string_view EventScheduleTag = "[EventSchedule]";
constexpr std::string_view RevenueLevelsTag = "[RevenueLevels]";
constexpr std::string_view DebugLogingTag = "[DebugLoging]";
constexpr std::string_view VOr2Tag = "[VOr2]";
constexpr std::string_view EarlyTestTag = "[EarlyTest]";
}
